/*
 * Tests rewards that wait until the player collects them: compensations, kept under an id, and
 * campaign rewards. Both are first made available, then collected by an action, and a further
 * collection is refused with a message that tells why.
 */
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Shop;

public class PendingRewardTests : Farmstead
{
    private const CompensationEnum Migration = CompensationEnum.NpcGachaMigration1;

    [Fact]
    public void A_compensation_turns_what_was_taken_into_film_and_pays_once()
    {
        AllowInBarn(Key.NpcGachaFilm);
        var claim = new ZoneCollectCompensationAction { CompensationId = Migration };
        Do(zone => zone.CompensationLogic.AddCompensation(
            Migration, [new(Key.GiftFeedmillNpc1, 2), new(Key.Wheat, 9)], [Coins(5), new(Key.NpcGachaFilm, 20)]));
        Assert.True(Zone.CompensationLogic.HasCompensation(Migration));

        World.Execute(claim);

        // The loot holds 100 film, 80 more than the 20 granted outright, and lists the film before
        // the coins.
        Assert.Equal([new(Key.NpcGachaFilm, 100), Coins(5)], LootOf(EntityId.Invalid));
        Assert.False(Zone.CompensationLogic.HasCompensation(Migration));
        World.Refuses(claim, "Try to claim already claimed compensation NpcGachaMigration1");
    }

    [Fact]
    public void A_campaign_reward_is_collected_once_and_what_can_not_be_granted_holds_back_nothing()
    {
        var collect = new ZoneCollectCrmRewardAction();
        World.Execute(new ZoneCrmRewardAvailableAction { Rewards = [Coins(1), Ungrantable] });
        World.Execute(collect);
        Assert.Equal([Coins(1)], World.Published<ZoneCrmRewardCollectedEvent>().Single().Rewards);
        // The reward that can not be granted stays pending, so the refusal differs from the one
        // for no data at all.
        World.Refuses(collect, "Nothing of the crm reward can be granted now");
        // The new rewards replace the pending rest: after they are collected nothing is left, and
        // the coins are 100 + 1 + 5.
        World.Execute(new ZoneCrmRewardAvailableAction { Rewards = [Coins(5)] });

        World.Execute(collect);

        Assert.Equal(106, Owned(Key.SoftCurrency));
        World.Refuses(collect, "There is no crm reward data!");
    }
}
