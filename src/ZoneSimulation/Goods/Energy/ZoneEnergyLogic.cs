/*
 * Computes one kind of energy from the value and timestamp of its last change, and writes both
 * back when energy is added, spent or normalised. Reads go through GetCurrentEnergyAndPartialTime,
 * which also returns the seconds that have not yet made a whole point. Writes move the timestamp
 * back by that remainder, so that progress towards the next point survives. DeductEnergy checks
 * the amount before it changes anything, and then reports the spending to piggy banks, quests and
 * daily challenges.
 */
namespace Modules.ZoneSimulation.Logic.Energy;

/// <summary>
/// One kind of energy. Only the value at the last change is stored; what has regenerated since then is computed. Rewards can raise the
/// energy above the maximum, which only stops the regeneration.
/// </summary>
public sealed partial class ZoneEnergyLogic : ZoneLogic, IZoneEnergyLogic
{
    private readonly Key _energyType;
    private readonly ZoneEnergyState _energyState;
    /// <summary>
    /// Seconds for one point of energy, not for a full refill, before the golden pass shortens it.
    /// </summary>
    private readonly int _energyFillDuration;

    public ZoneEnergyLogic(
        IZoneLocator locator,
        Key energyType,
        IZoneCompositeListWriteAccess<ZoneInvestedEnergyState, EntityId, EntityId> data,
        ZoneEnergyState energyState)
        : base(locator)
    {
        _energyType = energyType;
        _energyState = energyState;
        Data = data;
        _energyFillDuration = energyType switch
        {
            Key.Energy => Design.ZoneEnergyConfig.EnergyFillDuration,
            Key.RiftEnergy => Design.ZoneEnergyConfig.RiftEnergyFillDuration,
            Key.MergeTwoEnergy => Design.ZoneEnergyConfig.MergeTwoEnergyFillDuration,
            _ => throw new ArgumentOutOfRangeException(nameof(energyType), energyType, message: null),
        };
    }

    public int GetCurrentEnergy(DateTime atTime) => GetCurrentEnergyAndPartialTime(atTime).Energy;

    public int GetCurrentMaxEnergy(DateTime atTime) =>
        Design.PlayerLevels.Get(Locator.LevelXpLogic.Level).MaxEnergy + Locator.GoldenPassEventLogic.GetEnergyCapBonus(atTime);

    /// <summary>
    /// Stays at one second or more, because the regeneration divides by it.
    /// </summary>
    public int GetEnergyFillDuration(DateTime atTime) =>
        Math.Max(1, _energyFillDuration - Locator.GoldenPassEventLogic.GetEnergyRegenTimeReduction(atTime));

    /// <summary>
    /// With 120 seconds per point and 30 uncredited seconds, 90 seconds remain. Above the maximum
    /// the uncredited time is 0, so the result is the full duration.
    /// </summary>
    public TimeSpan GetDurationToNextEnergyGeneration(DateTime atTime) =>
        TimeSpan.FromSeconds(GetEnergyFillDuration(atTime)) - GetCurrentEnergyAndPartialTime(atTime).Uncredited;

    public bool IsEnergyConsumable(Key zoneType) => TryGetEnergyConsumableEnergyAmount(zoneType, out _);

    public bool TryGetEnergyConsumableEnergyAmount(Key zoneType, out ZoneIntData energyAmount)
    {
        var energy = _energyType == Key.RiftEnergy
            ? Design.RiftEnergyConsumablesConfig.TryGet(zoneType)?.EnergyAmount
            : Design.EnergyConsumablesConfig.TryGet(zoneType)?.EnergyAmount;
        // An item without an entry gives null, for which the comparison is false, so Value is read
        // only when it exists.
        energyAmount = energy > 0 ? new ZoneIntData(_energyType, energy.Value) : ZoneIntData.None;
        return energy > 0;
    }

    /// <summary>
    /// Stores what has regenerated so far, without an event. Later changes to the maximum or the
    /// fill duration then no longer affect the time before. Without boosts and below the maximum,
    /// 10 energy after 250 seconds at 120 per point becomes 12, with a timestamp 10 seconds before
    /// atTime.
    /// </summary>
    public void NormaliseEnergy(DateTime atTime)
    {
        var (energy, uncredited) = GetCurrentEnergyAndPartialTime(atTime);
        Store(energy, atTime - uncredited);
    }

    public void AddEnergy(int energy, ItemCollectContext context) => Change(energy, context);

    public void AddEnergyConsumable(Key zoneType, int amount)
    {
        // An item that is no consumable for this energy is ignored without an error.
        if (TryGetEnergyConsumableEnergyAmount(zoneType, out var each))
            AddEnergy(amount * each.Value, ItemCollectContext.Undefined);
    }

    public void DeductEnergy(int energy)
    {
        if (energy < 0)
            throw Refusal($"Investing negative energy ({energy}) is not allowed");

        // Compares with the regenerated energy, not with the stored value, which may be lower.
        var current = GetCurrentEnergy(Now);
        if (current < energy)
            throw Refusal($"Can not deduct more {NameOf(_energyType)} {energy} than player currently has {current}");

        // The reduced value is stored before the calls below, so whatever they trigger already
        // sees it.
        Change(-energy, ItemCollectContext.Undefined);
        if (energy == current)
            OnExhausted();

        if (_energyType == Key.Energy)
            Locator.EnergyPiggyBankLogic.IncreasePiggyBankInvestment(energy);
        else if (_energyType == Key.RiftEnergy)
            Locator.RiftEnergyPiggyBankLogic.IncreasePiggyBankInvestment(energy);

        Locator.QuestSystems.EnergyInvested(CurrentStage, energy);
        Locator.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.SpendResource, energy, _energyType);
    }

    private void OnExhausted()
    {
        Publish(new ZoneEnergyIsZeroEvent(_energyType));
        if (_energyType == Key.MergeTwoEnergy)
            Locator.QuestSystems.ActionPerformed(Key.QuestActionOutOfMergeEnergy, Key.None, EntityId.Invalid, EntityId.Invalid, 1);
    }

    private void Change(int difference, ItemCollectContext context)
    {
        var stored = _energyState.LastEnergyValue;
        var (current, uncredited) = GetCurrentEnergyAndPartialTime(Now);
        // Regenerated points get their own event, so that the second one covers just this change.
        // With 10 stored, 12 now and a difference of -5, the events report 10 to 12 and then 12 to
        // 7.
        if (stored < current)
            Publish(new ZoneEnergyChangedEvent(stored, current, ItemCollectContext.EnergyOverTime, _energyType));

        Store(current + difference, Now - uncredited);
        Publish(new ZoneEnergyChangedEvent(current, current + difference, context, _energyType));
    }

    /// <summary>
    /// The value is only meaningful together with its timestamp, so both must change together.
    /// </summary>
    private void Store(int energy, DateTime regeneratingSince)
    {
        _energyState.LastEnergyValue = energy;
        _energyState.LastEnergyConsumptionTimestamp = regeneratingSince;
    }

    /// <summary>
    /// Regenerates energy up to the end of each boost, and then up to the given time. Every step begins at the same start, so the time
    /// before the end of a boost counts twice; the server does the same.
    /// </summary>
    private (int Energy, TimeSpan Uncredited) GetCurrentEnergyAndPartialTime(DateTime atTime)
    {
        // Energy without a timestamp has regenerated since the character was created.
        var start = _energyState.LastEnergyConsumptionTimestamp ?? Locator.CharacterState.CreationTime;
        var energy = _energyState.LastEnergyValue;
        var uncredited = 0L;
        Span<DateTime> steps =
            [GetBoostExpiry(Key.EnergyPassRewardIncreaseStorageCap), GetBoostExpiry(Key.EnergyPassRewardReduceRegenTime), atTime];
        // Sorted by time, so that each step builds on the energy reached at the one before, with
        // the maximum and duration of its own moment.
        steps.Sort();

        foreach (var time in steps)
        {
            // Leaves out boosts that ended before the last change or are still running at atTime.
            if (time <= start || time > atTime)
                continue;

            var cap = GetCurrentMaxEnergy(time);
            // Surplus energy is kept, not cut to the maximum, and the time spent above it earns
            // nothing.
            if (energy > cap)
            {
                uncredited = 0;
                continue;
            }

            (var points, uncredited) = Math.DivRem((time - start).Ticks / TimeSpan.TicksPerSecond, GetEnergyFillDuration(time));
            // The sum is a long and is limited before the cast, so a long absence can't overflow.
            // With 98 energy, 5 points and a maximum of 100, the result is 100.
            energy = (int)Math.Min(energy + points, cap);
        }

        return (energy, TimeSpan.FromSeconds(uncredited));
    }

    /// <summary>
    /// The earliest possible date never lies after the start, so a missing boost adds no step.
    /// </summary>
    private DateTime GetBoostExpiry(Key boost) => Locator.BoostLogic.EnergyBoostData.TryGet(boost)?.ExpiryTime ?? DateTime.MinValue;
}
