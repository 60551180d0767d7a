/*
 * Draws one mission slot, which is either taken by an active mission, idle or locked. Refresh
 * picks the state from the slot's index and, for a taken slot, fills in the texts, objectives,
 * rewards and claim button. It also stores the mission's config, which ShowObjective and OnClaim
 * read later, so both depend on an earlier Refresh that found a mission.
 */
namespace Pallmere.Game.Events;

public sealed class TileEventMissionSlotView : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public SceneObject ActiveGroup = null!;
    [UiRef] public SceneObject IdleGroup = null!;
    [UiRef] public SceneObject LockedGroup = null!;
    [UiRef] public Label LockedText = null!;
    [UiRef] public LocalizedMeshText MissionNameText = null!;
    [UiRef] public LocalizedMeshText MissionDescriptionText = null!;
    [UiRef] public UiPooledItemsHandler Objectives = null!;
    [UiRef] public UiPooledItemsHandler Rewards = null!;
    [UiRef] public SceneObject MissionRewardHint = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public Button IdleGuidanceButton = null!;
    [UiRef] public Button LockedGuidanceButton = null!;

    public Color ObjectiveDoneColor;

    /// <summary>
    /// Set only when Refresh finds a mission, and left unchanged when the slot becomes idle or
    /// locked.
    /// </summary>
    private ZoneTileEventMissionConfig _mission;

    public void Refresh(ZoneTileEventMissionsInfo missions, int slotIndex)
    {
        // With 2 active missions and 3 available slots, slots 0 and 1 are taken, slot 2 is idle
        // and slot 3 is locked. An active mission counts as taken even if its index lies beyond
        // the available slots.
        var isTaken = slotIndex < missions.ActiveMissions.Count;
        var isOpen = slotIndex < missions.AvailableSlots;
        ActiveGroup.ActiveSelf = isTaken;
        IdleGroup.ActiveSelf = !isTaken && isOpen;
        LockedGroup.ActiveSelf = !isTaken && !isOpen;
        LockedText.Text = DescribeLock();
        if (!isTaken)
            return;

        var tiles = InfoService.Player.TileEvents;
        var state = missions.ActiveMissions[slotIndex];
        // The position in the config list is part of the text keys, so reordering the list changes
        // which texts a mission gets. The mission must be in the list, because -1 can't be used as
        // an index below.
        var number = missions.MissionConfigs.FindIndex(mission => mission.EntityId == state.Mission);
        var stem = $"EventId{tiles.GetActiveEventContainer().Key}_{number}";
        var isClaimable = tiles.IsMissionClaimable(state.Mission);
        _mission = missions.MissionConfigs[number];
        ClaimButton.SceneObject.ActiveSelf = isClaimable;
        MissionRewardHint.ActiveSelf = !isClaimable;
        MissionNameText.Key = stem + ".name";
        MissionDescriptionText.Key = stem + ".description";
        // Progress is matched by type, not by position, and a mission without a progress list
        // counts as 0. The config must be stored before this call, since ShowObjective reads it.
        Objectives.Show(_mission.MissionObjectives, (ImageWithNumberAndTooltip view, ZoneIntData wanted) =>
            ShowObjective(view, wanted, state.ProgressValue?.Find(found => found.ZoneType == wanted.ZoneType).Value ?? 0));
        Rewards.Show(_mission.Rewards, static (ImageWithNumber view, ZoneIntData reward) => view.Set(reward));
    }

    protected override void OnCreated() => ClaimButton.Clicked.Add(OnClaim);

    /// <summary>
    /// Finds the first pass step that rewards an extra mission and names its requirement. If the
    /// pass doesn't count or isn't unlocked, there are 0 steps to search, so nothing is found and
    /// the general text is used.
    /// </summary>
    private string DescribeLock()
    {
        var passes = InfoService.Player.EventPassEvents;
        var pass = InfoService.Player.TileEvents.GetActiveEventPassEventId();
        var steps = passes.Counts(pass) && passes.IsPassUnlocked(pass) ? passes.GetRewardCount(pass) : 0;
        var bringing = Enumerable.Range(0, steps).Select(index => passes.GetRewardInfo(pass, index))
            .FirstOrDefault(static reward => reward.PassReward.ZoneType == Key.PassRewardTileEventExtraMission);
        return bringing.EntityId.IsValid
            ? Loca.GetText("TileEventUI.Missions.inPass", bringing.ProgressRequirement)
            : Loca.GetText("TileEventUI.Missions.locked");
    }

    private void ShowObjective(ImageWithNumberAndTooltip view, ZoneIntData wanted, int progress)
    {
        view.Set(wanted);
        // The progress isn't capped: 7 of 5 shows as "7/5" and gets the done colour.
        view.SetCustomText($"{progress}/{wanted.Value}");
        view.NumberText.Color = progress >= wanted.Value ? ObjectiveDoneColor : Color.White;
        view.Get<TooltipSource>()!.ToolTipAdditionalData =
            new TileEventMissionObjectiveTooltipView.AdditionalTooltipData(_mission.ObjectiveSpawnChanceInPercent, wanted.ZoneType);
    }

    private void OnClaim()
    {
        // The rewards start flying before the claim is published, so the animation doesn't wait
        // for an answer.
        FlyingResourceUtilities.Spawn(_mission.Rewards, ClaimButton.Rectangle, MessageHub);
        MessageHub.Publish(new ZoneTileEventClaimMissionAction { Id = _mission.EntityId });
    }
}
