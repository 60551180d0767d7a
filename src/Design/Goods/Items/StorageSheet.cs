/*
 * Declares the two storage buildings with a size, level and height, and five further storage keys
 * that get only an archetype and a group.
 */
namespace Pallmere.Design;

internal sealed class StorageSheet : ISheet
{
    public void Write()
    {
        Service(Silo, size: (5, 5)).In(Group.Storage).Level(2).Height(6);
        Service(Barn, size: (10, 11)).In(Group.Storage).Level(2).Height(5);
        Declare([Special, DynamiteStorage, TreasureStorage, EventStorage, StageInventory], ZoneArchetype.StorageType, Group.Storage);
    }
}
