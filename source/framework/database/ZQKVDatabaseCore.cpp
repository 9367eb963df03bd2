#include "framework/database/ZQKVDatabaseCore.h"

#include "framework/database/ZQKVDatabaseDebug.h"

#include <algorithm>

namespace
{
constexpr std::int64_t MaxBlocks = 131072; // block addresses must fit into 31 bits
}

ZQKVKeyIndex ZQKVDatabaseCore::ReadBlockIndex()
{
    Clear();
    ZQKVKeyIndex keys;
    const std::int64_t wholeBlocks = std::min(ZQKVBlock::IndexOf(m_stream.Length()), MaxBlocks);
    for (std::int64_t index = 0; index < wholeBlocks; index++)
    {
        const ZQKVBlockState state = ZQKVBlock::GetBlockState(m_stream, index);
        ZQKVBlockIndex_Dict.emplace_back(m_stream, index, state).ReadBlock(keys);
        if (state != ZQKVBlockState::Empty) m_fillOrder.push_back(index);
    }

    // In file order, so that the same damage always has the same outcome.
    std::vector<ZQKVRecord> heads;
    for (const auto& [key, record] : keys)
        if (IsChainHead(record.DataType())) heads.push_back(record);
    std::ranges::sort(heads, {}, &ZQKVRecord::Address);
    for (const ZQKVRecord& head : heads) ClaimChain(head);

    // Otherwise a key's duplicate record would reappear once the first one is deleted.
    for (ZQKVBlock& block : ZQKVBlockIndex_Dict) block.DeleteOrphans();
    return keys;
}

// A slot can be claimed only once, so no chain loops or runs through another value, whatever its links say.
void ZQKVDatabaseCore::ClaimChain(ZQKVRecord head)
{
    const std::size_t needed = ZQKVRecord::CountContinuations(head.Length());
    std::vector<ZQKVRecord> chain{head};
    while (chain.size() <= needed)
    {
        const std::int64_t next = chain.back().NextAddress();
        ZQKVBlock* block = GetBlockIndex(ZQKVBlock::IndexOf(next));
        const auto claimed = block ? block->ClaimContinuation(next, ContinuationOf(head.DataType())) : std::nullopt;
        if (!claimed) break;
        chain.push_back(*claimed);
    }

    // A broken chain is cut at its head, or it could later lead into a value written there. Its slots are released
    // untouched, because they may belong to an intact chain.
    if (chain.size() <= needed)
        for (; chain.size() > 1; chain.pop_back())
            GetBlockIndex(ZQKVBlock::IndexOf(chain.back().Address()))->Release(chain.back().Address());
    if (chain.back().NextAddress() != 0) chain.back().WriteNextAddress(0);
}

void ZQKVDatabaseCore::Clear()
{
    ZQKVBlockIndex_Dict.clear();
    m_fillOrder.clear();
}

ZQKVBlock* ZQKVDatabaseCore::GetBlockIndex(std::int64_t index)
{
    if (index < 0 || index >= std::ssize(ZQKVBlockIndex_Dict)) return nullptr;
    ZQKVBlock& block = ZQKVBlockIndex_Dict[static_cast<std::size_t>(index)];
    return block.State() == ZQKVBlockState::Empty ? nullptr : &block;
}

ZQKVBlock* ZQKVDatabaseCore::GetOrCreateBlock(ZQKVBlockState state)
{
    for (const std::int64_t index : m_fillOrder)
        if (ZQKVBlock* block = GetBlockIndex(index); block && block->State() == state && !block->Full()) return block;

    const auto free = std::ranges::find(ZQKVBlockIndex_Dict, ZQKVBlockState::Empty, &ZQKVBlock::State);
    const std::int64_t index = free - ZQKVBlockIndex_Dict.begin();
    if (index == MaxBlocks)
    {
        ZQKVDatabaseDebug::LogError("KV数据库,ReadBlockIndex 数据库满,File:" + m_stream.Name() + ",无法创建新数据区");
        return nullptr;
    }
    ZQKVBlock block(m_stream, index, state);
    block.Init();
    if (free == ZQKVBlockIndex_Dict.end())
        ZQKVBlockIndex_Dict.push_back(block);
    else
        *free = block;
    m_fillOrder.push_back(index);
    ZQKVDatabaseDebug::LogWarning("数据库创建新的数据区块，index:" + std::to_string(index) +
                                  ",State:" + (state == ZQKVBlockState::BasicData ? "BasicData" : "DynamicData") +
                                  ",file:" + m_stream.Name());
    return GetBlockIndex(index);
}

void ZQKVDatabaseCore::Delete(std::int64_t address)
{
    ZQKVBlock::Link link{ZQKVBlock::IndexOf(address), address};
    while (ZQKVBlock* block = GetBlockIndex(link.blockIndex)) link = block->DeleteRecord(link.nxtAddress);
}
