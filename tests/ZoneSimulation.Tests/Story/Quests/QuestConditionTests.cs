/*
 * Checks which quest goals are complete enough to be counted, by passing each configured goal to
 * its own IsConditionValid.
 */
namespace Pallmere.ZoneSimulation.Tests.Quests;

public class QuestConditionTests
{
    private static readonly EntityId Some = new(1);

    /// <summary>
    /// A plain amount goal needs its subject and an amount, and a level-based id can stand in for
    /// either. Naming an entity works without an amount. An action goal needs the action itself,
    /// since an item alone does not say what to count, and an empty list of entities gives nothing
    /// to count.
    /// </summary>
    public static TheoryData<IQuestCondition, bool> Goals => new()
    {
        { new ResourceCollectedCondition { Resource = Key.Eggs, Amount = 1 }, true },
        { new ResourceCollectedCondition { Resource = Key.Eggs }, false },
        { new ResourceCollectedCondition { Resource = Key.Eggs, LevelBasedAmountId = Some }, true },
        { new PlayerHasCondition { Amount = 1 }, false },
        { new PayFromInventoryCondition { Amount = 1, LevelBasedZoneKeyId = Some }, true },
        { new ActionPerformedCondition { Item = Key.Eggs, Times = 1 }, false },
        { new ActionPerformedCondition { Action = Key.Eggs, Times = 1 }, true },
        { new PlayerHasBuildingCondition { EntityId = Some }, true },
        { new PlayerHasUnveiledCondition { ItemGroup = ZoneTypeNames.Group.Crops, Amount = 1 }, false },
        { new PlayerHasEncounteredAnimalCondition { EntityId = Some }, true },
        { new PlayerHasRemovedCondition { Amount = 1 }, false },
        { new PlayerHasRemovedCondition { Entities = [] }, false },
        { new PlayerHasRemovedCondition { Entities = [Some] }, true },
        { new PlayerHasSolvedWorldPuzzleCondition { Puzzle = Key.Eggs }, true },
    };

    [Theory, MemberData(nameof(Goals))]
    public void A_goal_is_valid_when_it_can_be_counted(IQuestCondition goal, bool isValid) =>
        Assert.Equal(isValid, goal.IsConditionValid());
}
