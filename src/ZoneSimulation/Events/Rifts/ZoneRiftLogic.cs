/*
 * Fills the rift slots, checks and starts a rift in one of them, and lets a slot's cooldown be
 * skipped for hard currency. UpdateAvailableRiftSlots creates missing slots and rolls themes and
 * rewards; StartRiftInSlot then takes the key and records the slot, seed, characters and quests in
 * the state, which the season and treasure methods share. Cooldowns are processes found by the
 * slot's id, not part of the slot, and a finished one blocks entry until UpdateAvailableRiftSlots
 * has removed it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Rifts are generated stages. Each slot offers one with a theme and rewards. After a rift was finished, its slot has a cooldown and then
/// offers another one.
/// </summary>
public sealed partial class ZoneRiftLogic(IZoneLocator locator, IRiftsDataResolver data) : ZoneEventKindLogic(locator), IZoneRiftLogic
{
    /// <summary>
    /// One key per entry, used alike for the check in CanEnterRiftSlot, the deduction and the
    /// started event.
    /// </summary>
    private static readonly ZoneIntData EntryCost = new(Key.IT_RiftKey, 1);

    /// <summary>
    /// Passes through to the resolver. Copies made using "with" share their lists, so adding to a
    /// list changes the stored one too.
    /// </summary>
    private ZoneRiftsState State { get => data.RiftsState; set => data.RiftsState = value; }

    private ZoneRiftGlobalConfig Config => Design.RiftGlobalConfig;

    /// <summary>
    /// Gives a new empty list on each access while nothing is stored, so what is added is lost
    /// unless that list was put into the state first.
    /// </summary>
    private List<ZoneRiftSlotState> Slots => State.AvailableRifts ?? [];

    public bool IsRiftsFeatureEnabled() => Locator.FeatureFlagsLogic.IsEnabled(GameFeatureFlags.RIFTS);

    public bool IsRiftFeatureUnlocked() => Locator.UnlockLogic.IsFeatureUnlocked(Key.RiftFeature);

    public bool IsRiftsFeatureEnabledAndUnlocked() => IsRiftsFeatureEnabled() && IsRiftFeatureUnlocked();

    public IReadOnlyList<ZoneRiftSlotState>? GetAvailableRiftSlots() => State.AvailableRifts;

    /// <summary>
    /// With rifts enabled and unlocked, true when no slots are stored, when there are fewer than
    /// configured, or when a cooldown has run out.
    /// </summary>
    public bool IsRiftSlotUpdateRequired(DateTime executionTime) =>
        IsRiftsFeatureEnabledAndUnlocked()
        && (State.AvailableRifts == null
            || Slots.Count < Config.AvailableRiftSlotCount
            || Slots.Exists(slot => HasFinishedCooldown(slot.RiftSlotId, executionTime, out _)));

    public bool HasActiveRiftSlot() => State.ActiveRiftSlot.IsValid;

    /// <summary>
    /// False without an active rift. If the active id matches no slot, this throws through
    /// GetRiftSlot instead of returning false.
    /// </summary>
    public bool TryGetActiveRiftSlot(out ZoneRiftSlotState activeRiftSlot) =>
        IfActive(() => GetRiftSlot(State.ActiveRiftSlot), out activeRiftSlot);

    /// <summary>
    /// The cooldown is also set when one exists but has finished, so the return value decides, not
    /// the out value.
    /// </summary>
    public bool TryGetRunningCooldown(EntityId riftSlotId, DateTime executionTime, out ProcessId cooldown) =>
        Locator.ProcessLogic.TryGetProcessId(riftSlotId, out cooldown) && !Locator.ProcessLogic.IsFinished(cooldown, executionTime);

    /// <summary>
    /// The price follows from the time left on the cooldown; a slot without one costs 0.
    /// </summary>
    public int GetSkipTimerCost(EntityId riftSlotId, DateTime executionTime) =>
        Locator.ProcessLogic.TryGetProcessId(riftSlotId, out var cooldown) ? GetNpcSkipTimerCost(cooldown, executionTime) : 0;

    public int GetNpcSkipTimerCost(ProcessId cooldown, DateTime executionTime) =>
        GetPriceOfTime(Key.QuestTime, Locator.ProcessLogic.GetTimeUntilProcessFinished(cooldown, executionTime)).Value;

    public ZoneIntData GetCostsToEnterRift(EntityId riftSlotId) => EntryCost;

    /// <summary>Whether the slot can be entered. This doesn't check whether the characters are available.</summary>
    public bool CanEnterRiftSlot(int slotIndex, List<Key> npcs) =>
        FindEntryObstacle(slotIndex, npcs) == null && Locator.ItemLogic.CanDeduct(EntryCost, useHardCurrency: false).HasEnough;

    /// <summary>
    /// Levels beyond the end of the list get its last entry: with energies 5, 10 and 15, level 1
    /// gives 5 and level 7 gives 15. Key.None and level 0 give nothing.
    /// </summary>
    public int GetNpcBonusEnergy(Key npc) =>
        npc != Key.None && Locator.NpcGachaNpcLogic.GetNpcLevel(npc) is > 0 and var level
            ? Config.AdditionalRiftEnergyForNpcLevel[Math.Min(level, Config.AdditionalRiftEnergyForNpcLevel.Count) - 1]
            : 0;

    public bool IsNpcMatchingTheme(Key npcType, Key theme) => Locator.NpcGachaNpcLogic.TryGetNpcTheme(npcType, out var own) && own == theme;

    /// <summary>
    /// Empty picks are left out, so a rift started with nothing but Key.None gives false.
    /// </summary>
    public bool TryGetSelectedRiftNpcs([NotNullWhen(true)] out List<Key>? npcs)
    {
        npcs = HasActiveRiftSlot() && State.SelectedRiftNpcs?.Where(npc => npc != Key.None) is { Count: > 0 } taken ? taken : null;
        return npcs != null;
    }

    public void UpdateAvailableRiftSlots()
    {
        if (!IsRiftsFeatureEnabledAndUnlocked())
            throw Refusal("Rifts feature is disabled or not unlocked");

        var balancing = Design.RiftBalancingGenerationConfigs.Get(Key.RiftBalancing_Default);
        // A balancing without a loot table is allowed; its slots then get no end rewards.
        ZoneWeightTableConfig? loot = string.IsNullOrEmpty(balancing.RiftEndRewardLootTable)
            ? null
            : Design.WeightTables.Get(balancing.RiftEndRewardLootTable);

        // Stores the list before it is filled. Otherwise, with nothing stored yet, Slots would
        // return a new empty list on each pass and the loop below would not end.
        State = State with { AvailableRifts = Slots };
        while (Slots.Count < Config.AvailableRiftSlotCount)
            Slots.Add(new() { RiftSlotId = Locator.EntityManager.CreateRiftSlot(), EndRewards = [] });

        for (var i = 0; i < Config.AvailableRiftSlotCount; i++)
        {
            // A finished cooldown is removed and its slot rolled again. Without one, a slot is
            // rolled only while it lacks a theme, so rifts on offer stay as they are.
            if (HasFinishedCooldown(Slots[i].RiftSlotId, Now, out var cooldown))
                Locator.EntityManager.RemoveProcess(cooldown);
            else if (Slots[i].Theme != Key.None)
                continue;

            // Written back slot by slot, so that RollTheme sees the themes given to earlier slots
            // in this loop.
            Slots[i] = Slots[i] with
            {
                Theme = RollTheme(),
                Balancing = Key.RiftBalancing_Default,
                EndRewards = loot is { } table ? RollEndRewards(table, balancing.RiftEndRewardRollCount) : [],
            };
        }
    }

    /// <summary>
    /// The checks run before the key is taken, so a refusal by them changes nothing. They go beyond
    /// CanEnterRiftSlot: characters must also be unlocked and off cooldown at stageGenerationTime.
    /// </summary>
    public void StartRiftInSlot(
        int slotIndex, uint seed, List<Key> riftNpcs, List<LineInt> pathEdges, List<EntityId> missions, DateTime stageGenerationTime)
    {
        if (FindEntryObstacle(slotIndex, riftNpcs) is { } obstacle)
            throw Refusal(obstacle);

        foreach (var npc in riftNpcs)
        {
            if (!Locator.NpcGachaNpcLogic.IsNpcUnlocked(npc))
                throw Refusal($"Trying to enter rift with locked npc {NameOf(npc)}");
            if (Locator.NpcGachaNpcLogic.IsNpcOnRiftCooldown(npc, stageGenerationTime, out _))
                throw Refusal($"Trying to enter rift with npc {NameOf(npc)} on cooldown");
        }

        var slot = Slots[slotIndex];
        var energy = riftNpcs.Sum(GetNpcBonusEnergy);
        Locator.ItemLogic.Deduct(EntryCost, useHardCurrency: false);
        if (energy > 0)
            Locator.RiftEnergyLogic.AddEnergy(energy, ItemCollectContext.Undefined);
        // The quests are copied, but riftNpcs and pathEdges are stored as the lists passed in, so
        // the caller must not change them afterwards. EnterTreasureRift writes the same StartTime.
        State = State with
        {
            ActiveRiftSlot = slot.RiftSlotId,
            ActiveRiftSeed = seed,
            ActiveRiftQuests = [.. missions],
            SelectedRiftNpcs = riftNpcs,
            PathEdges = pathEdges,
            StartTime = stageGenerationTime,
        };
        Publish(new ZoneActiveRiftStartedEvent(seed, slot.RiftSlotId, slot.Theme, riftNpcs, EntryCost.Value));
    }

    public void SetPlayerStartUnveilGroup(UnveilGroupId unveilGroupId) => State = State with { ActiveRiftStartUnveilGroup = unveilGroupId };

    public void SkipRiftCooldown(EntityId riftSlotId, bool payHardCurrency)
    {
        if (!Locator.ZoneTypeLogic.TryGet(riftSlotId, out var type) || type != Key.RiftSlot)
            throw Refusal($"{riftSlotId} is not a RiftSlot");
        // A cooldown that has ended or doesn't exist isn't an error, and nothing is charged,
        // whatever payHardCurrency says.
        if (!TryGetRunningCooldown(riftSlotId, Now, out var cooldown))
            return;
        if (!payHardCurrency)
            throw Refusal("Cannot skip timer of rift slots without Hard Currency");

        SkipForHardCurrency(cooldown, Key.QuestTime);
    }

    /// <summary>
    /// The delegate runs only with an active rift, so a read that throws for an unknown slot isn't
    /// reached otherwise.
    /// </summary>
    private bool IfActive<T>(Func<T> read, [MaybeNullWhen(false)] out T value)
    {
        value = HasActiveRiftSlot() ? read() : default;
        return HasActiveRiftSlot();
    }

    private ZoneRiftSlotState GetRiftSlot(EntityId id) =>
        Slots.Where(slot => slot.RiftSlotId == id) is [var first, ..] ? first : throw Refusal($"Cannot find RiftSlot with id {id}");

    /// <summary>Whether the slot has a cooldown. One that has ended still counts until the slot offers another rift.</summary>
    private bool HasCooldown(EntityId slotId) => Locator.ProcessLogic.TryGetProcessId(slotId, out _);

    /// <summary>
    /// Counterpart of TryGetRunningCooldown: for the same time, one of the two is true for a slot
    /// with a cooldown, and neither for a slot without.
    /// </summary>
    private bool HasFinishedCooldown(EntityId slotId, DateTime time, out ProcessId cooldown) =>
        Locator.ProcessLogic.TryGetProcessId(slotId, out cooldown) && Locator.ProcessLogic.IsFinished(cooldown, time);

    /// <summary>
    /// Returns the first reason against entry, or null. The index check must come before the
    /// cooldown check, which reads the slot at that index.
    /// </summary>
    private string? FindEntryObstacle(int slotIndex, List<Key> npcs) =>
        !IsRiftsFeatureEnabledAndUnlocked() ? "Rifts feature is disabled or not unlocked"
        : slotIndex < 0 || slotIndex >= Slots.Count ? $"Invalid RiftSlot index {slotIndex} (0 - {Slots.Count - 1})"
        : HasActiveRiftSlot() ? "Player already has an active rift"
        : HasCooldown(Slots[slotIndex].RiftSlotId) ? "RiftSlot is on cooldown"
        : npcs.Distinct().Count() < npcs.Count ? "RiftNpcs have duplicates"
        : npcs.Count > Config.MaxRiftNpc ? "Too many npcs selected for rift"
        : null;

    /// <summary>Rolls a theme that no slot offers and that this slot didn't have last, as long as there is one.</summary>
    private Key RollTheme()
    {
        List<Key> all = [.. ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.RiftThemeType)];
        // A slot with a running cooldown leaves its theme free, while the slot being rolled still
        // counts with its old one. With themes 1 to 4, 1 on offer, 2 cooling down and 3 to be
        // replaced, the choice is 2 or 4.
        var offered = Slots.Where(slot => !TryGetRunningCooldown(slot.RiftSlotId, Now, out _)).Select(slot => slot.Theme);
        var themes = all.Where(theme => !offered.Contains(theme)) is { Count: > 0 } free ? free : all;
        return themes[Locator.RandomLogic.Roll(themes.Count)];
    }

    private List<ZoneIntData> RollEndRewards(ZoneWeightTableConfig table, int rollCount)
    {
        // A separate generator is seeded from one roll of RandomLogic and must be seeded before
        // the loot is drawn. The dictionary collects the loot, so a key gives one reward entry
        // with its amount.
        var random = new ZoneRandomNumberGenerator();
        var loot = new Dictionary<Key, int>();
        random.Seed(Locator.RandomLogic.Roll(uint.MaxValue));
        Locator.RandomLootLogic.RetrieveRandomLoot(table, rollCount, pickUnique: true, random, loot);
        return [.. loot.Select(item => new ZoneIntData(item.Key, item.Value))];
    }
}
