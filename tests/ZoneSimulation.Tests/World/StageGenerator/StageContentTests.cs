/*
 * Checks the content side of stage generation on small hand-made configs: how missions get their
 * target distances, and how many items a task asks for. The mission tests build their input with
 * Mission, run it through Balance and read the result lists that the step leaves behind. The
 * amount test calls its method directly and needs no step.
 */
using Modules.ZoneSimulation.Config;
using Modules.ZoneSimulation.Config.Quests;
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

public class StageContentTests
{
    [Fact]
    public void Missions_too_close_to_each_other_are_pushed_apart()
    {
        var balancing = new ZoneRiftBalancingConfig
        {
            RiftMissions = [ZoneRiftMissionDifficulty.Easy, ZoneRiftMissionDifficulty.Hard, ZoneRiftMissionDifficulty.Medium],
            EasyMissionTargetDistances = [0.52f],
            HardMissionTargetDistances = [0f, 0.5f],
            MissionTargetMinDistance = 0.1f,
        };

        var step = Balance(balancing, [Mission(1, ZoneRiftMissionDifficulty.Easy, 0), Mission(2, ZoneRiftMissionDifficulty.Hard, 1)]);

        Assert.Equal([new EntityId(1), new EntityId(2)], step.ResultRiftMissions);
        // Mission uses the id as the object type too, so this reads back which mission an object
        // belongs to. Objects come out by distance, 2 before 1, while the missions above keep
        // their order. The distances end 0.152 apart, above the minimum of 0.1.
        Assert.Equal([2, 1], step.ResultRequiredObjects.Select(required => (int)required.WorldObject.ZoneType));
        Assert.Equal([0.434f, 0.586f], step.ResultRequiredObjects.Select(required => MathF.Round(required.TargetDistance, 3)));
    }

    [Fact]
    public void No_two_missions_ask_for_the_same_thing()
    {
        var balancing = new ZoneRiftBalancingConfig
        {
            RiftMissions = [ZoneRiftMissionDifficulty.Easy, ZoneRiftMissionDifficulty.Easy],
            EasyMissionTargetDistances = [],
        };

        // The config wants two easy missions, but both candidates have condition type 0, so the
        // second slot can't be filled.
        Assert.Throws<ArgumentOutOfRangeException>(() => Balance(
            balancing, [Mission(1, ZoneRiftMissionDifficulty.Easy, 0), Mission(2, ZoneRiftMissionDifficulty.Easy, 0)]));
    }

    [Theory]
    [InlineData(15, 6)] // all five for 2 energy each, then one for 10
    [InlineData(0, 0)]
    [InlineData(1000, 8)]
    public void Task_asks_for_the_cheapest_items_that_are_worth_its_energy(int targetEnergy, int amount)
    {
        // The dear item comes first in both dictionaries, so their order can't produce the right
        // answer by luck. A target of 1000 exceeds the 5 * 2 + 3 * 10 = 40 that the stage holds,
        // and the answer is all eight.
        var cheap = Key.LongGrass;
        var dear = Key.PineTreeSmall;
        Assert.Equal(amount, RiftTaskGenerationStep.GetStageChallengeAmount(
            targetEnergy, new() { [dear] = 3, [cheap] = 5 }, new() { [dear] = 10, [cheap] = 2 }));
    }

    private static RiftBalancingGenerationStep Balance(ZoneRiftBalancingConfig balancing, List<QuestRiftMissionConfig> missions)
    {
        var step = new RiftBalancingGenerationStep();
        step.GenerateRiftStageBalancing(balancing, missions, SampleRift.StageObjects, 0, new ProceduralStageRandom(1));
        return step;
    }

    private static QuestRiftMissionConfig Mission(int id, ZoneRiftMissionDifficulty difficulty, int conditionType) => new()
    {
        QuestId = new EntityId(id),
        Difficulty = difficulty,
        ConditionType = conditionType,
        RequiredStageObjects = [new((Key)id, 0, 0)],
    };
}
