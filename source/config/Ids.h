#pragma once

// Ids that tables and the player's stores share. The numbers and the flags' names are storage keys, so they never change. Headers
// only pass them on; who names an item, a key, a flag or a step includes the header that is named like its type.
enum class Enum_CD0_GConfig_data : int; // items: boosters, tools, tickets and packs
enum class Enum_CD0_GConfig_k : int;    // keys of the global key table
enum class Enum_CD0_GEnum_flags : int;
enum class Enum_CD2_1_Guide_gt : int;           // steps of lessons
enum class Enum_DailyTaskConfig_TaskType : int; // what a daily task counts
