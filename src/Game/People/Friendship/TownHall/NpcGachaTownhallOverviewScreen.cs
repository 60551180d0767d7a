/*
 * Shows a tab for each kind of building and fills the grid with the buildings of the chosen one.
 * Each opening decides anew which tabs are visible and which have a badge, while
 * _currentlySelectedTab remembers the choice between openings. The toggles and the opening both go
 * through UpdateBuildingViews, which reads the list of buildings again. A click on a building
 * opens the detail screen.
 */
namespace Pallmere.Game.People;

/// <summary>Lists the farm's buildings with their helpers, with a tab for each kind of building.</summary>
public sealed class NpcGachaTownhallOverviewScreen : CharacterScreen
{
    [UiRef] public NpcGachaTownhallTabGroupView[] Tabs = [];
    [UiRef] public UiPooledItemsHandler BuildingGridContainer = null!;

    public UiViewType NpcGachaTownHallDetailScreen = null!;

    private NpcGachaTownhallTabGroupView? _currentlySelectedTab;

    protected override void OnLoaded()
    {
        foreach (var tab in Tabs)
        {
            tab.Toggle.Changed.Add(isOn =>
            {
                // Changes to off are ignored, and the tab that is already chosen needs no rebuild.
                if (isOn && tab != _currentlySelectedTab)
                    UpdateBuildingViews(tab);
            });
        }
    }

    protected override void OnOpeningView()
    {
        foreach (var tab in Tabs)
        {
            var buildings = GetArchetypeBuildings(tab.BuildingArchetype);
            tab.SceneObject.ActiveSelf = buildings.Count > 0;
            tab.NotificationBadge.Show(buildings.Exists(HasHighlightedSlot));
        }

        _currentlySelectedTab ??= Array.Find(Tabs, static tab => tab.SceneObject.ActiveSelf);
        if (_currentlySelectedTab is not { } selected)
            return;

        // The handler ignores the tab that is already chosen, so the grid has to be filled by the
        // direct call below.
        selected.Toggle.SetSilently(true);
        UpdateBuildingViews(selected);
    }

    /// <summary>
    /// Returns the types of finished buildings at home. Branches aren't listed, because they share the helpers of their main building.
    /// </summary>
    private List<Key> GetArchetypeBuildings(ZoneArchetype archetype)
    {
        var stage = InfoService.Stage;
        // All is true for an empty sequence, so a type with no building at home is left out, just
        // like one with only unfinished buildings. One finished and one unfinished building keep
        // the type in the list.
        return ZoneKeyLookUp.GetZoneTypes(archetype).Where(type =>
            stage.Building.GetMainBuildingType(type, includePremiumVariants: true) == Key.None
            && !stage.EntityQuery.GetAll(Has.ZoneTypeState, EntityIdConstants.HomeStage, type).All(stage.Construction.IsUnderConstruction))
                .ToList();
    }

    private void UpdateBuildingViews(NpcGachaTownhallTabGroupView tabGroup)
    {
        _currentlySelectedTab = tabGroup;
        if (GetArchetypeBuildings(tabGroup.BuildingArchetype) is [_, ..] buildings)
        {
            BuildingGridContainer.Show(
                buildings, (NpcGachaTownhallBuildingItemView item, Key type) => item.SetData(type, OnBuildingViewClicked));
        }
    }

    /// <summary>
    /// The pointer in the selection bubble depends on the same HasBetterHelper test, so a badge
    /// stands for a slot where the bubble would point at someone.
    /// </summary>
    private bool HasHighlightedSlot(Key building) => CharacterQuestions.BoostTypes.Any(boostType =>
        Player.NpcGachaBoost.IsBoostSupported(ZoneKeyLookUp.GetArchetype(building), boostType)
        && Player.NpcGachaBoost.HasBetterHelper(building, boostType, Now));

    /// <summary>
    /// FromOverviewScreen makes the detail screen open the overview again on closing, and None
    /// requests no particular slot.
    /// </summary>
    private void OnBuildingViewClicked(Key building) =>
        OpenScreen(NpcGachaTownHallDetailScreen,
            new NpcGachaTownhallDetailScreenData(building, FromOverviewScreen: true, ZoneArchetype.None));
}
