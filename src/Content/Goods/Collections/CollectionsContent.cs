using static Pallmere.Design.NewKeys;

namespace Pallmere.Content.Goods;

internal static class CollectionsContent
{
    private static readonly (Key Find, string Icon)[] Pictures =
    [
        (LostUmbrella, "lost-umbrella"), (LostBoot, "lost-boot"), (LostSpectacles, "lost-spectacles"), (LostHat, "lost-hat"),
        (LostTrumpet, "lost-trumpet"), (LostFiddle, "lost-fiddle"), (LostDrum, "lost-drum"), (LostAccordion, "lost-accordion"),
        (LostTeddy, "lost-teddy"), (LostKite, "lost-kite"), (LostTop, "lost-top"), (LostDuck, "lost-duck"),
        (Key.CollectionsBuilding, "search"),
    ];

    public static void AddTo(ContentBuilder content)
    {
        var services = content.Services;
        content.Hud.Choice(
            HudTurn.CompletedCollection, () => services.MainHudService.HasCollectionCompletePending(), "CollectionCompleteView");
        // The farm's chart also contains this screen, but the goal of a quest can lead to it from anywhere.
        content.Hud.Screen("CollectionsView");
        content.Hud.Screen("MergeTwoCollectionsScreenView");
        foreach (var (find, icon) in Pictures)
            content.Assets.Add(AssetCategory.Icon, find, () => Icons.Find(icon)!);
    }
}
