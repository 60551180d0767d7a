namespace Pallmere.Design;

internal sealed class StorageSheet : ISheet
{
    public void Write() =>
        Declare([Silo, Barn, DynamiteStorage, TreasureStorage, EventStorage, StageInventory], ZoneArchetype.StorageType, Group.Storage);
}
