/*
 * Fills the slots of a building and opens the selection bubble on one of them. SetInitialData
 * stores the data that Building reads, refreshes the slots and hands the first selection to their
 * opening animations as a callback; later selections come from clicks. ShownSlots depends on the
 * visibility that the refresh sets, so the refresh has to come first. This screen and its bubble
 * both listen for assignments, and each updates its own part.
 */
namespace Pallmere.Game.People;

/// <summary>Shows the slots of one building. It first selects the slot that needs the player's attention most.</summary>
public sealed class NpcGachaTownhallBuildingDetailScreen : CharacterScreen
{
    [UiRef] public ZoneTypeImage BuildingIcon = null!;
    [UiRef] public LocalizedMeshText BuildingNameText = null!;
    [UiRef] public NpcGachaBuildingAssignmentView[] NpcGachaTownhallDetailItemViews = [];
    [UiRef] public NpcGachaAssignmentDetailSelectionBubble SelectionBubble = null!;
    [UiRef] public Button TownHallOverviewButton = null!;

    public UiViewType NpcGachaTownHallOverviewScreen = null!;

    private NpcGachaTownhallDetailScreenData _screenData = null!;

    private Key Building => _screenData.BuildingKey;
    private IEnumerable<NpcGachaBuildingAssignmentView> ShownSlots =>
        NpcGachaTownhallDetailItemViews.Where(static slot => slot.SceneObject.ActiveSelf);

    public override void SetInitialData(IUiData? data)
    {
        _screenData = (NpcGachaTownhallDetailScreenData)data!;
        TownHallOverviewButton.SceneObject.ActiveSelf = !_screenData.FromOverviewScreen;
        BuildingIcon.ZoneType = Building;
        BuildingNameText.Key = UiLoca.LocaName(Building);
        RefreshDetailItemViews();
        foreach (var slot in ShownSlots)
            slot.PlayOpenAnimation(SelectFirstEmptySlotOrDefault);
    }

    /// <summary>Returns to the list of buildings if the player came from there.</summary>
    public override void CloseView()
    {
        if (_screenData.FromOverviewScreen)
            OpenScreen(NpcGachaTownHallOverviewScreen);
        else
            base.CloseView();
    }

    protected override void OnLoaded() => TownHallOverviewButton.Clicked.Add(() => OpenScreen(NpcGachaTownHallOverviewScreen));

    protected override void OnOpeningView() =>
        MessageHub.Subscribe<ZoneNpcGachaAssignedToBuildingEvent>(_ => RefreshDetailItemViews(), this);

    /// <summary>
    /// The bubble has its own subscription, which ends only when it is closed.
    /// </summary>
    protected override void OnClosed() => SelectionBubble.Close();

    /// <summary>Updates the slots. The selected slot has no button, because its bubble already points at the helper.</summary>
    private void RefreshDetailItemViews()
    {
        NpcGachaTownhallBuildingItemView.ShowSlots(
            NpcGachaTownhallDetailItemViews, Building, Player.NpcGachaBoost, (_, slot) => OnAssignmentViewSelected(slot));
        // Has to follow ShowSlots, which fills the slots anew. The selected slot is found by its
        // boost type, as the bubble keeps no reference to it.
        if (SelectionBubble.SceneObject.ActiveSelf)
            ShownSlots.FirstOrDefault(slot => slot.BoostType == SelectionBubble.BoostType)?.HintBubble?.Hide();
    }

    private void SelectFirstEmptySlotOrDefault()
    {
        // The first pass takes the earliest shown slot that has the requested boost, even if
        // filled, or that is empty and has a free candidate. Next comes the last empty slot, then
        // the first of the array. With no requested boost, slot 1 filled and slots 2 and 3 empty
        // without candidates, slot 3 is chosen.
        var chosen = ShownSlots.FirstOrDefault(
            slot => slot.BoostType == _screenData.BoostType || !slot.HasNpcAssigned && HasCandidate(slot))
            ?? ShownSlots.LastOrDefault(static slot => !slot.HasNpcAssigned)
            ?? NpcGachaTownhallDetailItemViews[0];
        // The bubble is placed by the slot's rectangle, so the layout must be up to date before it
        // opens.
        LayoutQueue.RebuildNow((Rectangle)chosen.SceneObject.Parent!.Transform);
        OnAssignmentViewSelected(chosen);
    }

    private bool HasCandidate(NpcGachaBuildingAssignmentView slot) =>
        Player.NpcGachaBoost.GetUnlockedAndUnassignedNpcsForBoostType(slot.BoostType, Building, Now).Count > 0;

    private void OnAssignmentViewSelected(NpcGachaBuildingAssignmentView slot)
    {
        // Open comes before the refresh, because the refresh hides the hint of the slot whose
        // boost type the bubble holds.
        SelectionBubble.Open((Rectangle)slot.Transform, slot.BoostType, Building);
        RefreshDetailItemViews();
    }
}
