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

        Assert.Equal([new(Key.NpcGachaFilm, 100), Coins(5)], LootOf(EntityId.Invalid));
        Assert.False(Zone.CompensationLogic.HasCompensation(Migration));
        World.Refuses(claim, "Try to claim already claimed compensation NpcGachaMigration1");
    }

    [Fact]
    public void The_last_campaign_reward_is_collected_whole_and_once()
    {
        var collect = new ZoneCollectCrmRewardAction();
        World.Execute(new ZoneCrmRewardAvailableAction { Rewards = [Coins(1), Ungrantable] });
        World.Refuses(collect, NotGrantable);
        World.Execute(new ZoneCrmRewardAvailableAction { Rewards = [Coins(5)] });

        World.Execute(collect);

        Assert.Equal(105, Owned(Key.SoftCurrency));
        World.Refuses(collect, "There is no crm reward data!");
    }
}
