/*
 * Generates rifts from fixed seeds and plays them greedily: whatever is unveiled is collected,
 * until nothing in sight is left. Then all quests and challenges must be fulfilled. Each case has
 * its own game, because the generated stage is loaded into its state.
 */
using Modules.ZoneSimulation.Actions;
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.Design.Tests;

/// <summary>Tests that every rift can be completed, because the player can't abandon one.</summary>
public sealed class RiftLandsTests
{
    /// <summary>
    /// Each theme gets four seeds, and no two cases share one. The third theme's last is 1 + 2000 +
    /// 111 = 2112.
    /// </summary>
    public static TheoryData<Key, uint> Rifts => new(
        new[] { RiftTheme_Air, RiftTheme_Earth, RiftTheme_Fire, RiftTheme_Metal, RiftTheme_Water, RiftTheme_Wood }
            .SelectMany((theme, i) => Enumerable.Range(0, 4).Select(n => (theme, (uint)(1 + 1000 * i + 37 * n)))));

    [Theory]
    [MemberData(nameof(Rifts))]
    public void Clearing_what_is_in_sight_solves_every_mission_and_task(Key theme, uint seed)
    {
        var game = new ExportedGame();
        var rules = game.Simulation;
        var land = ShippedRifts.Generate(game.Design, theme, seed);
        // The stage is loaded before it becomes the current one, and its quests are started by
        // hand.
        game.Execute(new SetUpAction(zone =>
        {
            zone.ProceduralStageLogic.LoadProceduralStage(land, Sun);
            zone.StageLogic.SetCurrentStage(RiftStage);
            land.ResultQuestIds.ForEach(zone.QuestSystems.StartQuestManually);
        }));

        // The chests are left out, so the missions must be solvable without opening them.
        var left = game.Design.StageObjects.Where(placed => placed.StageId == RiftStage).Select(placed => placed.EntityId)
            .Where(id => rules.ZoneTypeLogic.Get(id) != RiftChest).ToList();
        // A quest that was fulfilled from the start would make the result below meaningless.
        Assert.DoesNotContain(land.ResultQuestIds, rules.Quests.AreAllConditionsMet);
        // Find returns the default id when nothing is in sight, and the pattern then ends the
        // loop. Collecting may unveil more, so the search starts over each time.
        while (left.Find(rules.UnveilLogic.IsEntityUnveiled) is { IsValid: true } next)
        {
            left.Remove(next);
            if (ZoneKeyLookUp.GetArchetype(rules.ZoneTypeLogic.Get(next)) == ZoneArchetype.Collectable)
            {
                var energy = rules.RiftEnergyLogic.GetRemainingEnergyInvestment(next);
                // The clock advances a minute for each point still needed, so 5 points take 5
                // minutes, and the test grants no energy in any other way.
                game.Now += TimeSpan.FromMinutes(energy);
                game.Execute(new ZoneInvestRiftEnergyAction { Id = next, energyInvestment = energy });
            }

            game.Execute(new ZoneCollectAction { Id = next, ZoneType = rules.ZoneTypeLogic.Get(next) });
        }

        // Comparing with a list of three also checks that there are exactly three quests.
        Assert.Equal([true, true, true], land.ResultQuestIds.Select(rules.Quests.AreAllConditionsMet));
        Assert.Equal([true, true, true], rules.StageChallengeLogic.GetChallengesInfo().Select(task => task.IsClaimable));
    }
}
