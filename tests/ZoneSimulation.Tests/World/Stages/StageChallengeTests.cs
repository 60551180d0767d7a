/*
 * Plays through the challenges of the home stage: counting objects that are dealt with, paying
 * each challenge once, and paying the final reward. The constructor sets up two challenges,
 * Weeding for grass and Wonders for three kinds of objects, with rewards of 1, 2 and 10 coins, so
 * that a balance tells which rewards were paid. Tests reach the goal either by clearing placed
 * objects or through Force.
 */
using Modules.ZoneSimulation.Actions.Admin;
using Modules.ZoneSimulation.Actions.StageChallenge;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class StageChallengeTests
{
    private const Key Weeding = Key.Wheat, Wonders = Key.Corn;

    /// <summary>
    /// Shared by the tests. A variant is made using with, which copies the action and leaves this
    /// one as it is.
    /// </summary>
    private static readonly ZoneStageChallengeClaimChallengeRewardAction ClaimWeeding = new() { ChallengeKey = Weeding };
    private static readonly ZoneStageChallengeClaimFinalRewardAction ClaimFinal = new();

    private readonly StoryWorld _game = new();

    public StageChallengeTests()
    {
        _game.World.Design.StageChallengeItems.AddRange(
            new() { ChallengeKey = Weeding, Items = [Key.LongGrass] },
            new() { ChallengeKey = Wonders, Items = [Key.StoneStatue, Key.Treasure_ChestA1, Key.Boulder] });
        // Weeding asks for 5 but has only 2 items. The refusal in the first test counts up to 2,
        // and the claim works after two, so the smaller number is the goal.
        _game.Map.StageChallenges.AddRange(
            new() { ChallengeKey = Weeding, StageItemCount = 2, StageRequiredAmount = 5, Reward = Coins(1) },
            new() { ChallengeKey = Wonders, StageItemCount = 6, StageRequiredAmount = 3, Reward = Coins(2) });
        _game.Map.StageChallengeReward.Rewards = [Coins(10)];
    }

    [Fact]
    public void A_challenge_pays_once_when_enough_objects_are_gone()
    {
        var first = _game.Place(Key.LongGrass);
        var second = _game.Place(Key.LongGrass);
        _game.Place(Key.LongGrass, Fog);
        _game.Clear(first);
        _game.World.Refuses(
            ClaimWeeding,
            "Trying to claim reward for Stage Challenge [Wheat], but requirements are not met: collectedCount = 1, totalCount = 2");
        _game.Clear(second);

        Assert.Equal([new ZoneStageChallengeRewardClaimedEvent(Weeding)], _game.Told(() => _game.World.Execute(ClaimWeeding)));

        // The balance starts at 100, and Weeding adds 1.
        Assert.Equal(101, _game.Amount(Key.SoftCurrency));
        _game.World.Refuses(ClaimWeeding, $"Already claimed Stage Challenge reward Wheat for stage {Home}");
        _game.World.Refuses(
            ClaimWeeding with { ChallengeKey = Key.Milk }, $"Trying to claim non-existing challenge [Milk] in stage {Home}");
    }

    [Fact]
    public void Objects_that_stay_count_when_collected_unlocked_or_changed()
    {
        Key[] types = [Key.StoneStatue, Key.Treasure_ChestA1, Key.Boulder];
        var dealtWith = types.Select(type => _game.Place(type));
        foreach (var type in types)
            _game.Place(type);
        // One object of each type is dealt with in its own way: the statue is looted, the chest
        // unlocked, the boulder turned into another type. Their three twins stay untouched, so 3
        // of 6 count. No grass was placed, hence the 0 for Weeding.
        _game.World.Home.LootedEntities.Add(dealtWith[0]);
        _game.World.Home.UnlockedTreasures.Add(dealtWith[1]);
        _game.World.Home.ZoneTypeData.Add(new() { EntityId = dealtWith[2], ZoneType = Key.PineTreeSmall });

        Assert.Equal([0, 3], _game.Zone.StageChallengeLogic.GetChallengesInfo().Select(challenge => challenge.CollectedItemCount));
    }

    [Fact]
    public void The_final_reward_needs_all_challenges_done_but_none_claimed()
    {
        Force(Weeding);
        _game.World.Refuses(
            ClaimFinal,
            $"Try to claim Final Reward for Stage Challenge [{Home}], but requirements are not met. Claimed count = 1, total count = 2");
        Force(Wonders);

        _game.World.Execute(ClaimFinal);
        Assert.True(_game.Zone.StageChallengeLogic.WasFinalRewardClaimedThisSession(Home));
        // The claim itself is saved, as the last refusal shows, but the note that it happened in
        // this session is lost on reload.
        _game.World.Reload();
        _game.World.Execute(ClaimWeeding);

        // 100 + 10 for the final reward + 1 for Weeding. The 2 coins of Wonders are missing
        // because that reward was not claimed, which didn't hold up the final one.
        Assert.Equal(111, _game.Amount(Key.SoftCurrency));
        Assert.False(_game.Zone.StageChallengeLogic.WasFinalRewardClaimedThisSession(Home));
        _game.World.Refuses(ClaimFinal, $"Stage Challenge Final Reward for stage [{Home}] is already claimed");
    }

    [Fact]
    public void A_reward_that_cannot_be_granted_stays_open()
    {
        // Without amounts, the goal is 0 and already met, so the refusals can come only from the
        // rewards.
        _game.Map.StageChallenges = [new() { ChallengeKey = Weeding, Reward = Ungrantable }];
        // The coins come first and could be granted, yet the claim is refused as a whole.
        _game.Map.StageChallengeReward.Rewards = [Coins(10), Ungrantable];

        _game.World.Refuses(ClaimWeeding, UngrantableRefusal);
        _game.World.Refuses(ClaimFinal, UngrantableRefusal);
    }

    /// <summary>
    /// Completes a challenge without claiming its reward, so ClaimWeeding still works afterwards.
    /// </summary>
    private void Force(Key challenge) =>
        _game.World.Execute(new ZoneCompleteStageChallengeAdminAction { ChallengeKey = challenge, StageId = Home });
}
