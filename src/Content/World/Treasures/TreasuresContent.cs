using NewKeys = Pallmere.Design.NewKeys;

namespace Pallmere.Content.World;

internal static class TreasuresContent
{
    public static void AddTo(ContentBuilder content)
    {
        var (objects, sounds) = (content.Objects, content.Sounds.Effects);
        objects.SetKind(ZoneArchetype.TreasureChest, ObjectKinds.Chest(sounds));
        objects.SetKind(ZoneArchetype.GiftableTreasure, ObjectKinds.Gift(sounds));
        objects.SetKind(ZoneArchetype.LockableTreasure, ObjectKinds.LockedTreasure(sounds));
        objects.Add(NewKeys.LockedChest, () => TreasureModels.LockedChest.Make(0));
        objects.Add(NewKeys.WoodenChest, () => TreasureModels.WoodenChest.Make(0));
        objects.Add(NewKeys.SilverChest, () => TreasureModels.SilverChest.Make(0));
        objects.Add(NewKeys.GiftBox, () => TreasureModels.GiftBox.Make(0));
    }
}
