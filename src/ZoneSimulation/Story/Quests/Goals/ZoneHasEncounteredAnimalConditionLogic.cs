/*
 * Counts solved animal encounters from the state that the encounter logic keeps, not from reports.
 * A goal for one entity gives 0 or 1; others are counted by type and, if set, by stage.
 * `CreateFilter` selects the goals that an encounter concerns with the same precedence of entity
 * over type.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

public sealed class ZoneHasEncounteredAnimalConditionLogic(
    IZoneLocator locator, IQuestConditionDesignAccess<PlayerHasEncounteredAnimalCondition> gameDesign)
    : BaseConditionLogic<PlayerHasEncounteredAnimalCondition>(locator, gameDesign),
        IZoneHasEncounteredAnimalConditionInfo,
        IQuestConditionAbsoluteAmount
{
    public EntityId GetEntityId(EntityId conditionId) => Records.Get(conditionId).EntityId;

    public EntityId GetStageId(EntityId conditionId) => Records.Get(conditionId).StageId;

    public Key GetAnimalType(EntityId conditionId) => ResolveType(conditionId);

    public int GetCurrentAmount(EntityId conditionId, DateTime executionTime)
    {
        var goal = Records.Get(conditionId);
        var encounters = Locator.AnimalEncounterLogic;
        if (goal.EntityId.IsValid)
            return encounters.IsEncounterSolved(goal.EntityId) ? 1 : 0;

        // The arm with `when` has to stay before the last one, which accepts each remaining type
        // and would otherwise hide the stage.
        return GetAnimalType(conditionId) switch
        {
            Key.None => encounters.GetTotalCompletedEncounters(),
            var type when goal.StageId.IsValid => encounters.GetCompletedEncounters(type, goal.StageId),
            var type => encounters.GetCompletedEncounters(type),
        };
    }

    /// <summary>
    /// The stage has to fit in both cases. After that, a goal with an entity compares only the id,
    /// and the type is ignored.
    /// </summary>
    public Func<EntityId, bool> CreateFilter(EntityId encounterId, Key encounterType, EntityId stageId) => conditionId =>
        Fits(GetStageId(conditionId), stageId)
        && (GetEntityId(conditionId) is { IsValid: true } entity ? entity == encounterId : Fits(GetAnimalType(conditionId), encounterType));

    protected override Key TypeOf(PlayerHasEncounteredAnimalCondition goal) => goal.AnimalEncounter;

    protected override int? AmountOf(PlayerHasEncounteredAnimalCondition goal) => goal.Amount;

    protected override Key CustomIconOf(PlayerHasEncounteredAnimalCondition goal) => goal.CustomIcon;

    protected override string GetAdminToolName(PlayerHasEncounteredAnimalCondition goal) =>
        $"Encounter {goal.Amount} x {NameOf(goal.AnimalEncounter)}";
}
