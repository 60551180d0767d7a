/*
 * Takes a mission from uncovered object to paid reward. ActivateMission moves an entry from
 * State.ActivatableMissions into ActiveMissions, RollForMissionObjectivesDrop fills its
 * ProgressValue as tiles are emptied, and ClaimMission deducts the items, grants the rewards and
 * frees the slot. A drop is added to both the progress and the player's items, and a claim checks
 * both. The slot count depends on the time passed in, because premium slots hang on an item amount
 * at that time.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Missions are found under tiles and take up a slot. From then on, emptied tiles on any board can drop the items that they ask for.
/// </summary>
public sealed partial class ZoneTileEventLogic
{
    /// <summary>
    /// Without a stored list this returns a new empty one, so additions made to it would be lost.
    /// ActivateMission therefore builds a new list and stores it through State.
    /// </summary>
    private List<ZoneTileEventMissionState> ActiveMissions => State.ActiveMissions ?? [];

    public ZoneTileEventMissionsInfo GetMissionsInfo(DateTime executionTime)
    {
        EnsureJoined("Cannot get missions info: ");
        var slots = GetAvailableMissionSlotsAmount(executionTime);
        return new(ActiveMissions, State.ClaimedMissionsAmount, slots, State.ClearableMissions, State.ActivatableMissions, Config.Missions);
    }

    /// <summary>
    /// Falls below zero if premium slots lapse while they are filled: 1 free slot and 2 active
    /// missions give -1. Callers must test for less than 1, not for equality with 0.
    /// </summary>
    public int GetOpenMissionSlotsAmount(DateTime executionTime) => GetAvailableMissionSlotsAmount(executionTime) - ActiveMissions.Count;

    /// <summary>
    /// Looks at the recorded progress, not at the player's items, which ClaimMission checks
    /// separately. Unknown and inactive missions give false.
    /// </summary>
    public bool IsMissionClaimable(EntityId missionId) =>
        FindMission(missionId) is { } mission
        && ActiveMissions.TryFindIndex(active => active.Mission == missionId, out var slot)
        && GetOpenObjectives(mission, ActiveMissions[slot]).Count == 0;

    public void ActivateMission(int flatIndex, EntityId missionId)
    {
        var cannot = $"Cannot activate TileEvent mission {missionId}";
        EnsureMissionsInPlay(cannot, $"Cannot activate the mission {missionId}");
        if (GetOpenMissionSlotsAmount(Now) < 1)
            throw Refusal($"{cannot} - not enough available slots");
        if (!TryFindItem(State.ActivatableMissions, flatIndex, missionId, out var index))
            throw Refusal($"{cannot} on {flatIndex} - Not cleared yet or not a mission");
        if (ActiveMissions.Exists(active => active.Mission == missionId))
            throw Refusal($"{cannot} - it is already active");

        // The refusals come before this first write, so a refused activation leaves the state as
        // it was.
        State.ActivatableMissions.RemoveAt(index);
        State = State with { ActiveMissions = [.. ActiveMissions, new() { Mission = missionId, ProgressValue = [] }] };
        Publish(new ZoneTileEventMissionActivatedEvent(missionId, flatIndex));
    }

    public void ClaimMission(EntityId missionId)
    {
        EnsureMissionsInPlay("Cannot claim TileEvent mission", $"Cannot claim the mission {missionId}");
        if (!ActiveMissions.TryFindIndex(active => active.Mission == missionId, out var slot))
            throw Refusal($"Cannot claim TileEvent mission {missionId} - it is not active");
        if (!IsMissionClaimable(missionId))
            throw Refusal($"Cannot claim TileEvent mission {missionId} - not all progress conditions are met");

        var mission = FindMission(missionId)!.Value;
        // Full progress does not prove that the player still holds the items, so the amounts are
        // checked again before anything is deducted.
        if (mission.MissionObjectives.Where(
            item => !Locator.ItemLogic.CanDeduct(item, useHardCurrency: false).HasEnough) is [var missing, ..])
        {
            throw Refusal($"Cannot deduct mission items for TileEvent - Item {missing.ZoneType} needs {missing.Value}");
        }

        // Runs before the deduction, so that rewards which cannot be granted do not cost the
        // player the items.
        Locator.ItemLogic.EnsureGrantable(mission.Rewards);
        Locator.ItemLogic.Deduct(mission.MissionObjectives, useHardCurrency: false);
        mission.Rewards.ForEach(GrantItem);
        ActiveMissions.RemoveAt(slot);
        State = State with { ClaimedMissionsAmount = State.ClaimedMissionsAmount + 1 };
        Locator.QuestSystems.MissionsFinished(State.ActiveEvent);
        Publish(new ZoneTileEventMissionClaimedEvent());
    }

    /// <summary>
    /// The null-forgiving access holds because IsMissionClaimable is false for a mission without a
    /// config.
    /// </summary>
    protected override IReadOnlyList<ZoneIntData> GetUncollectedMissionRewards() =>
        ActiveMissions.Where(active => IsMissionClaimable(active.Mission)).SelectMany(active => FindMission(active.Mission)!.Value.Rewards);

    /// <summary>
    /// An objective is open while less was found than wanted: with 5 wanted, 4 found keeps it open
    /// and 5 closes it. A missing progress list counts as 0.
    /// </summary>
    private static List<ZoneIntData> GetOpenObjectives(ZoneTileEventMissionConfig mission, ZoneTileEventMissionState active) =>
        mission.MissionObjectives.Where(
            wanted => (active.ProgressValue?.Find(found => found.ZoneType == wanted.ZoneType).Value ?? 0) < wanted.Value);

    private ZoneTileEventMissionConfig? FindMission(EntityId missionId) =>
        Config.Missions?.Where(mission => mission.EntityId == missionId) is [var first, ..] ? first : null;

    private bool HasPremiumSlots(DateTime time) => Locator.ItemLogic.GetAmount(Key.PassRewardTileEventExtraMission, time) >= 1;

    /// <summary>
    /// One pass item is enough for the full premium amount, and more add nothing: 2 free and 1
    /// premium slot give 3 with one item or with five.
    /// </summary>
    private int GetAvailableMissionSlotsAmount(DateTime time)
    {
        EnsureMissionsInPlay("Cannot count TileEvent slots", "Cannot count TileEvent slots");
        return Config.MissionFreeSlotsAmount + (HasPremiumSlots(time) ? Config.MissionPremiumSlotsAmount : 0);
    }

    private void EnsureMissionsInPlay(string whenDisabled, string withoutEvent)
    {
        EnsureEnabled(whenDisabled);
        if (!HasActiveEvent())
            throw Refusal($"{withoutEvent} - No active tile event found");
    }

    /// <summary>Rolls for an item of a mission. A tile drops at most one, and older missions are rolled first.</summary>
    private void RollForMissionObjectivesDrop(int flatIndex)
    {
        for (var slot = 0; slot < ActiveMissions.Count; slot++)
        {
            var active = ActiveMissions[slot];
            // Missions without a chance or an open objective are skipped before the roll and use
            // up no random number, so reordering these conditions changes later results. The roll
            // starts at 0, so a chance of 25 succeeds on 0 to 24.
            if (FindMission(active.Mission) is not { ObjectiveSpawnChanceInPercent: > 0 } mission
                || GetOpenObjectives(mission, active) is not { Count: > 0 } open
                || Locator.RandomLogic.Roll(100) >= mission.ObjectiveSpawnChanceInPercent)
            {
                continue;
            }

            // Picks among open objectives only and adds a single item, so a drop does not push the
            // progress above the wanted amount.
            var drop = new ZoneIntData(open[Locator.RandomLogic.Roll(open.Count)].ZoneType, 1);
            ItemUtils.AddItemToItemList(drop, active.ProgressValue ??= []);
            // Written back because the progress list may just have been created on the local
            // value.
            ActiveMissions[slot] = active;
            GrantItem(drop);
            Publish(new ZoneTileEventMissionProgressEvent(flatIndex, drop.ZoneType));
            return;
        }
    }
}
