/*
 * Connects the treasures with the game's objects: SetKind gives an archetype its behaviour, and
 * Add gives a key from the design its model. The two are independent, so a new treasure may need
 * both. The builder's objects and sounds must exist before AddTo is called.
 */
using NewKeys = Pallmere.Design.NewKeys;

namespace Pallmere.Content.World;

internal static class TreasuresContent
{
    public static void AddTo(ContentBuilder content)
    {
        var objects = content.Objects;
        var sounds = content.Sounds.Effects;
        // The call only captures the sounds. The state chart is created later, when the returned
        // function receives its subject.
        objects.SetKind(ZoneArchetype.TreasureChest, ObjectKinds.Chest(sounds));
        objects.SetKind(ZoneArchetype.GiftableTreasure, ObjectKinds.Gift(sounds));
        objects.SetKind(ZoneArchetype.LockableTreasure, ObjectKinds.LockedTreasure(sounds));
        objects.SetKind(ZoneArchetype.BuildableTreasure, ObjectKinds.BuildableTreasure(sounds));
        objects.SetKind(ZoneArchetype.ImpostorTreasure, ObjectKinds.Impostor(sounds));
        // This kind plays no sounds, so the method itself is passed instead of the result of a
        // call.
        objects.SetKind(ZoneArchetype.RiftMissionType, ObjectKinds.RiftMission);
        objects.Add(NewKeys.LockedChest, TreasureModels.LockedChest);
        objects.Add(NewKeys.WoodenChest, TreasureModels.WoodenChest);
        objects.Add(NewKeys.SilverChest, TreasureModels.SilverChest);
        objects.Add(NewKeys.GiftBox, TreasureModels.GiftBox);
        objects.Add(NewKeys.SunkenChest, TreasureModels.SunkenChest, 0, 1);
    }
}
