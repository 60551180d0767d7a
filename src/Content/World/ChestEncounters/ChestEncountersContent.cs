/*
 * Sets up the chest encounters: their screen, their service, what a click does, and the models of
 * the silver and golden chests. The same screen type goes to the service and to the click's state
 * chart, so both open the same view.
 */
namespace Pallmere.Content.World;

internal static class ChestEncountersContent
{
    public static void AddTo(ContentBuilder content)
    {
        var screen = content.Hud.Screen(nameof(ChestEncounterView)).WithCurrencies(diamonds: true).HearsBackKey().View;
        content.OfflineFeatures.Add(GameFeatureFlags.CHEST_ENCOUNTER);
        content.Services.ChestEncounterService =
            new ChestEncounterService { OverlayOffset = new Vector3(0, 1.1f, 0), ChestEncounterUIViewType = screen };
        content.Objects.SetKind(ZoneArchetype.ChestEncounter, subject =>
        {
            // The service removes the chest.
            subject.Get<WorldObjectStateChart>()!.DestroyOnExit = false;
            return new LoadViewStateChart { LoadedStateChart = ObjectKinds.Clicked(new OpenScreenStateChart { ScreenType = screen }) };
        });
        Add(Key.LT_ChestNormal_ChestIncident2023, TreasureModels.SilverChest);
        Add(Key.LT_ChestEpic_ChestIncident2023, TreasureModels.GoldenChest);

        // A chest needs two registrations under one key: the kit for the world, and a template for
        // the user interface that is built with the opening model.
        void Add(Key chest, ModelKit kit)
        {
            content.Objects.Add(chest, kit);
            content.Assets.Add(AssetCategory.Ui3dPrefab, chest, () => new Template(() => TreasureModels.Opening(kit, "IsOpened")));
        }
    }
}
