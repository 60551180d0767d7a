/*
 * Decides who may live in a cabin and keeps its two timed processes in step with that. AssignNpc
 * starts the friendship production, Collect pays out its points and starts it again, and
 * UnAssignNpc cuts it short and starts the cooldown that blocks the next character. The home
 * record holds only the process ids, while the timing itself lives in the process logic, so a
 * change often has to touch both.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Cabins for one character each. When a character has moved out, the cabin stays empty for a while.</summary>
public sealed class ZoneNpcHomeLogic(IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneNpcHomeState, EntityId, EntityId> homes)
    : ZoneLogic(locator), IZoneNpcHomeLogic
{
    /// <summary>
    /// Writing through this list bypasses the checks, processes and events of the methods below.
    /// </summary>
    public IZoneCompositeListWriteAccess<ZoneNpcHomeState, EntityId, EntityId> Data => homes;

    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    public Key GetAssignedNpc(EntityId npcHomeId) => homes.Get(npcHomeId).AssignedNpc;

    public bool IsNpcAssigned(EntityId npcHomeId) => GetAssignedNpc(npcHomeId) != Key.None;

    public ZoneNpcHomeConfig GetConfig(EntityId npcHomeId) => Design.NpcHomes.Get(TypeOf(npcHomeId));

    public ProcessId GetFriendshipProduction(EntityId npcHomeId) => homes.Get(npcHomeId).FriendShipProduction;

    public ProcessId GetNpcAssignmentCooldown(EntityId npcHomeId) => homes.Get(npcHomeId).NpcAssignmentCooldown;

    public bool IsOnCooldown(EntityId npcHomeId, DateTime executionTime) =>
        Processes.IsRunning(GetNpcAssignmentCooldown(npcHomeId), executionTime);

    /// <summary>
    /// Both tests are needed, because a finished production can remain in a cabin after its
    /// character has left.
    /// </summary>
    public bool IsReadyToCollect(EntityId npcHomeId, DateTime executionTime) =>
        IsNpcAssigned(npcHomeId) && Processes.IsFinished(GetFriendshipProduction(npcHomeId), executionTime);

    /// <summary>
    /// The price depends on the time that is left at executionTime, so it falls as the cooldown
    /// runs down.
    /// </summary>
    public ZoneIntData GetNpcAssignmentSkipCosts(ProcessId cooldown, DateTime executionTime) =>
        GetPriceOfTime(Key.ProductionTime, Processes.GetTimeUntilProcessFinished(cooldown, executionTime));

    public bool HasSeveralHomes() => GetAllConstructedNpcHomes().Count > 1;

    /// <summary>Returns the next finished cabin. After the last one, the first follows.</summary>
    public EntityId GetNext(EntityId npcHomeId, int offset)
    {
        // The order of the stored homes decides which cabin is next, and cabins under construction
        // are left out.
        var finished = GetAllConstructedNpcHomes();
        // Adding twice the count keeps the sum positive for negative offsets and for an id that
        // isn't in the list (index -1). With 3 cabins, index 0 and offset -4, the sum is 0 - 1 + 6
        // = 5, and 5 % 3 gives index 2, the last cabin.
        return finished.Count == 0
            ? npcHomeId
            : finished[(finished.IndexOf(npcHomeId) + offset % finished.Count + 2 * finished.Count) % finished.Count];
    }

    /// <summary>
    /// Compares with the stored homes directly, so a cabin under construction counts as well.
    /// </summary>
    public List<Key> GetAllUnassignedNpcs() =>
        Locator.FriendshipLogic.GetUnlockedNpcs().FindAll(npc => homes.All(home => home.AssignedNpc != npc));

    public void AssignNpc(Key npc, EntityId npcHomeId)
    {
        // The refusals below come before the first write, so a refused call leaves the cabin as it
        // was.
        var failure = $"Cannot assign npc of type: {NameOf(npc)} to {npcHomeId}, ";
        if (!Locator.FriendshipLogic.IsNpcUnlocked(npc))
            throw Refusal($"{failure}because: {NameOf(npc)} not not unlocked yet");

        if (IsNpcAssigned(npcHomeId))
            throw Refusal($"{failure}because: {NameOf(GetAssignedNpc(npcHomeId))} is already assigned");

        if (IsOnCooldown(npcHomeId, Now))
            throw Refusal($"{failure}because building is still on cooldown");

        var config = GetConfig(npcHomeId);
        homes.Set(homes.Get(npcHomeId) with { AssignedNpc = npc });
        StartProduction(npcHomeId, config);
        Publish(new ZoneNpcHomeAssignedEvent(npcHomeId));
    }

    public void UnAssignNpc(EntityId npcHomeId)
    {
        if (!IsNpcAssigned(npcHomeId))
            throw Refusal($"Cannot discard npc from: {npcHomeId}, because there is no npc assigned");

        // This copy keeps the process ids at hand. The write below changes only the character.
        var home = homes.Get(npcHomeId);
        var config = GetConfig(npcHomeId);
        homes.Set(home with { AssignedNpc = Key.None });
        // A production that has already finished is left alone, and its points can't be collected
        // any more once the cabin is empty.
        if (Processes.IsRunning(home.FriendShipProduction, Now))
            Processes.Skip(home.FriendShipProduction);

        Processes.Start(home.NpcAssignmentCooldown, Now, TimeSpan.FromSeconds(config.NpcAssignmentCooldown));
        Publish(new ZoneNpcHomeUnassignedEvent(npcHomeId));
    }

    public void SkipNpcAssignmentTimer(EntityId entityId)
    {
        // The cost must be taken while the cooldown still runs, since it is worked out from the
        // remaining time.
        var cooldown = GetNpcAssignmentCooldown(entityId);
        Locator.ItemLogic.Deduct(GetNpcAssignmentSkipCosts(cooldown, Now), useHardCurrency: true);
        Processes.Skip(cooldown);
    }

    /// <summary>Publishes the points. The caller adds them to the character's friendship.</summary>
    public void Collect(EntityId entityId)
    {
        var production = GetFriendshipProduction(entityId);
        if (!Processes.IsFinished(production, Now))
        {
            throw Refusal(
                $"Cannot collect friendship from: {entityId}, because it´s not yet finished: {production}, "
                + $"Remaining time:{Processes.GetTimeUntilProcessFinished(production, Now)}");
        }

        // A finished production alone isn't enough, because UnAssignNpc doesn't clear one that had
        // run out before.
        if (!IsNpcAssigned(entityId))
            throw Refusal($"Cannot collect friendship from: {entityId}, because no npc is assigned");

        var config = GetConfig(entityId);
        // Starting the process anew under the same id begins the next round, so each payout needs
        // a full production time.
        StartProduction(entityId, config);
        PublishLoot(entityId, new(Key.FriendshipPoints, config.FriendshipProductionAmount));
    }

    public void RemoveIfPresent(EntityId entityId)
    {
        if (!homes.TryGet(entityId, out var home))
            return;

        // The record is the source of both process ids, so the processes go first and the home
        // last. An unknown id is ignored.
        Processes.RemoveIfPresent(home.NpcAssignmentCooldown);
        Processes.RemoveIfPresent(home.FriendShipProduction);
        homes.Remove(entityId);
    }

    private void StartProduction(EntityId npcHomeId, ZoneNpcHomeConfig config) =>
        Processes.Start(GetFriendshipProduction(npcHomeId), Now, TimeSpan.FromSeconds(config.FriendshipProductionTime));

    private List<EntityId> GetAllConstructedNpcHomes() =>
        homes.Select(home => home.EntityId).FilteredList(home => !Locator.ConstructionLogic.IsUnderConstruction(home));
}
