namespace Pallmere.Design;

/// <summary>
/// Defines a guest room for one neighbour. The build menu has no category for it, so it is in the orchard from the beginning.
/// </summary>
internal sealed class CabinSheet : ISheet
{
    public void Write()
    {
        Building(NpcCabin, ZoneArchetype.NpcHomesType, size: (8, 7), price: 1, level: 14).NotForSale().Height(3.4f)
            .With(new ZoneNpcHomeConfig
            {
                FriendshipProductionTime = 30 * 60,
                FriendshipProductionAmount = 10,
                NpcAssignmentCooldown = 15 * 60,
            });
        StageNamed("Home").Put(Placed(NpcCabin, "Cabin"), 88, 62);
    }
}
