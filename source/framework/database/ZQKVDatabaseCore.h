#pragma once

#include "framework/database/ZQKVBlock.h"

#include <vector>

// The blocks of a store file: finds room for records and follows chains from block to block.
class ZQKVDatabaseCore
{
public:
    explicit ZQKVDatabaseCore(ZQKVDataStream& stream) : m_stream(stream) {}

    // Scans the file into a key index and repairs it: afterwards every link can be trusted and no orphan remains.
    ZQKVKeyIndex ReadBlockIndex();
    // Forgets all blocks; the file is left as it is.
    void Clear();

    // None when the index is free. Like GetOrCreateBlock's, the pointer is valid until the next block is created.
    ZQKVBlock* GetBlockIndex(std::int64_t index);
    // A block with a free slot; none when the store has all blocks that it can.
    ZQKVBlock* GetOrCreateBlock(ZQKVBlockState state);

    // Deletes a record with its whole chain.
    void Delete(std::int64_t address);

private:
    void ClaimChain(ZQKVRecord head);

    ZQKVDataStream& m_stream;
    std::vector<ZQKVBlock> ZQKVBlockIndex_Dict; // by index, the free ones included
    std::vector<std::int64_t> m_fillOrder;      // indices, in the order of registration
};
