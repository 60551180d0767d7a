namespace Pallmere.Content.Goods;

internal static class LootBoostContent
{
    public static void AddTo(ContentBuilder content)
    {
        var screen = content.Hud.Screen(nameof(StageResourceLootBoostScreenView)).View;
        content.Objects.Add(Design.NewKeys.BellTower, BellwetherTopModels.BellTower);
        content.Objects.SetKind(ZoneArchetype.StageResourceLootBoostBuildingType, subject => ObjectKinds.Standing(
            new StageResourceLootBoostStateChart
            {
                OverlayPosition = ObjectKinds.TopOf(subject),
                BoostNotActive = Opens(),
                BoostActive = Opens(),
            }));

        BaseStateChart Opens() => ObjectKinds.Clicked(new OpenScreenStateChart { ScreenType = screen });
    }
}
