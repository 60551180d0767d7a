/*
 * Declares each ferry passenger as a 1 by 1 character in the NPC group, and the dog's new key with
 * no footprint.
 */
namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key FarmDog = NewKey();
}

internal sealed class CastSheet : ISheet
{
    public void Write()
    {
        foreach (var (passenger, _) in Passengers)
            Thing(passenger, ZoneArchetype.CharacterType, size: (1, 1)).In(Group.NPC).Height(1.8f);
        Thing(FarmDog, ZoneArchetype.CharacterType, size: (0, 0));
    }
}
