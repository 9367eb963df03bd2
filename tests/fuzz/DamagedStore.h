#pragma once

#include "framework/database/ZQKVDataBase.h"

#include <cstring>

// Damages a store's file, opens it and uses it as the game does. Returns what went wrong, or an empty string.
class DamagedStore
{
public:
    // Each six bytes of input are one damage: four give the address, two the new contents.
    static std::string Try(std::span<const std::uint8_t> damage)
    {
        static const std::vector<std::uint8_t> healthy = Healthy();
        std::vector<std::uint8_t> bytes = healthy;
        for (; damage.size() >= 6; damage = damage.subspan(6))
        {
            std::uint32_t where;
            std::memcpy(&where, damage.data(), sizeof where);
            const std::size_t address = FirstBlockEnd + where % (healthy.size() - FirstBlockEnd);
            if (where % 64 == 0) bytes.resize(std::min(bytes.size(), address));
            if (address + 2 <= bytes.size()) std::memcpy(bytes.data() + address, &damage[4], 2);
        }

        ZQKVDataBase store(bytes);
        for (int i = 0; i < NumbersOfABlock; i++)
            if (store.ReadInt("number." + std::to_string(i), -1) != i) return "a number in an intact block is lost";

        Texts texts = Read(store);
        store.Delete("number.7");
        texts.erase("number.7");
        texts["new"] = std::string(1000, 'x');
        store.WriteString("new", texts["new"]);
        if (Read(store) != texts) return "a write has changed other values";
        if (Read(ZQKVDataBase(store.GetBytes())) != texts) return "the values differ after reopening";
        return "";
    }

private:
    static constexpr int NumbersOfABlock = 204;
    static constexpr std::size_t FirstBlockEnd = 1024 + 16384;

    static std::vector<std::uint8_t> Healthy()
    {
        ZQKVDataBase store(std::span<const std::uint8_t>{});
        for (int i = 0; i < NumbersOfABlock + 10; i++) store.WriteInt("number." + std::to_string(i), i);
        for (int i = 0; i < 30; i++) store.WriteString("text." + std::to_string(i), std::string(i * 40, 'a'));
        return store.GetBytes();
    }

    // Compared as text, because NaN doesn't equal itself.
    using Texts = std::map<std::string, std::string>;
    static Texts Read(const ZQKVDataBase& store)
    {
        Texts texts;
        for (const auto& [key, value] : store.ReadAllData()) texts[key] = ToText(value);
        return texts;
    }
};
