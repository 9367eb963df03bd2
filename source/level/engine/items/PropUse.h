#pragma once

// A tutorial's free use takes a prop from the stock like any other, but isn't reported to analytics.
enum class PropUse { Paid, Free };
