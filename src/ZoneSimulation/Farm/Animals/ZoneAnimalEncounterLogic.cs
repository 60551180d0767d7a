/*
 * Lets the player research animals by spinning a weighted wheel. StartResearchRoll charges the
 * spin, draws a segment and adds its amount to the stored progress. Whether an encounter is solved
 * isn't stored but derived by comparing that progress with the config, which is looked up by the
 * entity's type. Once it is solved, CollectReward can run one time: it grants the loot, sets
 * RewardCollected and raises the counter of that type in the completed list.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Wild animals that the player watches. Each spin of a wheel adds to the progress, until the animal gives its rewards.</summary>
public sealed class ZoneAnimalEncounterLogic(
    IZoneLocator locator,
    IZoneCompositeListWriteAccess<ZoneAnimalEncounterState, EntityId, EntityId> encounters,
    IZoneListWriteAccess<ZoneIntData, Key> completed)
    : ZoneLogic(locator), IZoneAnimalEncounterLogic
{
    public IZoneCompositeListWriteAccess<ZoneAnimalEncounterState, EntityId, EntityId> Data => encounters;

    public int GetCurrentResearchAmount(EntityId entityId) => encounters.Get(entityId).ResearchedAmount;

    public int GetRequiredResearchAmount(EntityId entityId) => GetConfig(entityId).RequiredResearchAmount;

    /// <summary>
    /// An encounter without a stored state counts as unsolved. Progress may overshoot: 8 of 10 plus
    /// a segment worth 5 gives 13, which is still solved.
    /// </summary>
    public bool IsEncounterSolved(EntityId entityId) =>
        encounters.TryGet(entityId, out var state) && state.ResearchedAmount >= GetRequiredResearchAmount(entityId);

    public bool IsRewardCollected(EntityId entityId) => encounters.TryGet(entityId)?.RewardCollected ?? false;

    public IReadOnlyList<ZoneIntData> GetRewards(EntityId entityId) => GetConfig(entityId).Rewards ?? [];

    public int GetCompletedEncounters(Key encounterType) => completed.TryGet(encounterType)?.Value ?? 0;

    public int GetTotalCompletedEncounters() => completed.Sum(count => count.Value);

    /// <summary>
    /// Counts the encounter states themselves, because the completed list has one total per type
    /// and doesn't know the stage.
    /// </summary>
    public int GetCompletedEncounters(Key encounterType, EntityId stageId) => encounters.Count(state =>
        state.RewardCollected
        && TypeOf(state.ReferenceId) == encounterType
        && Locator.LocationLogic.GetStageId(state.ReferenceId) == stageId);

    public void StartResearchRoll(EntityId entityId)
    {
        if (IsEncounterSolved(entityId))
            throw Refusal($"AnimalEncounter {entityId} is already solved!");

        var config = GetConfig(entityId);
        var state = encounters.Get(entityId);
        var wheel = config.ResearchWheel ?? [];
        // Checked before the payment, so a missing or weightless wheel costs the player nothing.
        // SpinResearchWheel also relies on a total weight of at least 1.
        if (wheel.Sum(segment => segment.Weight) < 1)
            throw Refusal($"The research wheel of {NameOf(config.ZoneType)} has no segment to draw");

        Pay(config.SpinCost);
        var index = SpinResearchWheel(wheel);
        encounters.Set(state with { ResearchedAmount = state.ResearchedAmount + wheel[index].ResearchAmount });
        Publish(new ZoneAnimalEncounterResearchedEvent(entityId, index));
    }

    public void CollectReward(EntityId entityId)
    {
        if (!IsEncounterSolved(entityId))
            throw Refusal($"Cannot collect reward because AnimalEncounter {entityId} is not solved");

        if (IsRewardCollected(entityId))
            throw Refusal($"Reward for AnimalEncounter {entityId} was already collected");

        var type = TypeOf(entityId);
        GrantLoot(entityId, GetRewards(entityId));

        // The flag is stored before the unveil and quest logic are called, so whatever they read
        // from here already shows the reward as collected.
        encounters.Set(encounters.Get(entityId) with { RewardCollected = true });
        if (completed.TryGet(type, out var count))
            completed.Set(count with { Value = count.Value + 1 });
        else
            completed.Add(new ZoneIntData(type, 1));

        if (Design.StageObjects.Contains(entityId))
            Locator.UnveilLogic.OnEntityInUnveilGroupChanged(entityId);

        Locator.QuestSystems.ActionPerformed(Key.QuestActionEncounterAnimal, type, CurrentStage, entityId, 1);
        Locator.QuestSystems.AnimalEncountered(entityId, type, CurrentStage);
    }

    private ZoneAnimalEncounterConfig GetConfig(EntityId entityId) => Design.AnimalEncounters.Get(TypeOf(entityId));

    private void Pay(ZoneIntData cost)
    {
        // The two energies are deducted by their own logics. Any other cost is an item, and hard
        // currency can't make up for missing ones.
        if (cost.ZoneType == Key.RiftEnergy)
            Locator.RiftEnergyLogic.DeductEnergy(cost.Value);
        else if (cost.ZoneType == Key.Energy)
            Locator.EnergyLogic.DeductEnergy(cost.Value);
        else if (Locator.ItemLogic.CanDeduct(cost, useHardCurrency: false) is { HasEnough: true } payment)
            Locator.ItemLogic.Deduct(payment, useHardCurrency: false);
        else
            throw Refusal($"Not enough {cost.ZoneType} to research AnimalEncounter");
    }

    private int SpinResearchWheel(List<AnimalEncounterWheelEntry> wheel)
    {
        // Walks the segments and subtracts their weights. With weights 2, 3 and 5, a roll of 4
        // isn't below 2, leaves 2, which is below 3, and so gives index 1. The loop ends inside
        // the list only if the roll is below the total weight. A segment of weight 0 is never
        // drawn.
        var rest = Locator.RandomLogic.Roll(wheel.Sum(segment => segment.Weight));
        var index = 0;
        while (rest >= wheel[index].Weight)
            rest -= wheel[index++].Weight;

        return index;
    }
}
