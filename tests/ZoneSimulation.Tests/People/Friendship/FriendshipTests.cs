/*
 * Checks friendship with characters: choosing a companion, earning points by energy or gifts,
 * confirming levels, and the daily count. The constructor puts the inventor at friendship level 1
 * and defines three levels of 10 points each, the last with a reward that can't be granted. Card
 * levels from Train are separate from this and serve to unlock the character.
 */
using Modules.ZoneSimulation.Actions.Friendship;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.People;

public class FriendshipTests : Village
{
    public FriendshipTests()
    {
        World.Player.LevelData.Add(new() { ZoneType = Inventor, Level = 1 });
        // The rewards for reaching a level stand in that level's own entry, so level 2 pays 2
        // coins, and level 3 can't be paid because of its second reward.
        Design.LevelConfigs.Add(new() { Target = Inventor, levelDefinitions = [Level(), Level(Coins(2)), Level(Coins(3), Ungrantable)] });
        // Milk names no character and suits everybody, while eggs are for Anila only.
        Design.GiftConfig = [new() { GiftType = Key.Milk }, new() { GiftType = Key.Eggs, NpcType = Anila }];
    }

    private IZoneFriendshipLogic Friendship => Zone.FriendshipLogic;

    [Fact]
    public void Only_an_unlocked_character_comes_along()
    {
        World.Refuses(Select(Key.Wheat), "Wheat is not a valid adventure npc");
        World.Refuses(Select(Inventor), "InventorNPC is not unlocked");
        Train(Inventor);

        World.Execute(Select(Inventor));
        Assert.Equal(Inventor, Friendship.SelectedNpc);

        // None is accepted and ends the companionship.
        World.Execute(Select(Key.None));
        Assert.Equal(Key.None, Friendship.SelectedNpc);
    }

    /// <summary>
    /// Halves are rounded to the even number: 25 / 10 = 2.5 gives 2, and 35 / 10 = 3.5 gives 4.
    /// With 0 energy per point each unit of energy counts as one point, so nothing is divided by
    /// zero.
    /// </summary>
    [Theory]
    [InlineData(10, 25, 2)]
    [InlineData(10, 35, 4)]
    [InlineData(10, 4, 0)]
    [InlineData(0, 4, 4)]
    public void Energy_spent_together_becomes_friendship(int energyPerPoint, int energy, int points)
    {
        Design.ZoneFriendshipConfig.EnergyPerFriendshipPoint = energyPerPoint;
        Train(Inventor);
        World.Execute(Select(Inventor));

        Do(_ => Friendship.GainFriendshipForEnergyInvestment(new(9), energy));

        Assert.Equal(points, Zone.LevelLogic.GetXp(Inventor));
    }

    [Fact]
    public void Levels_wait_to_be_confirmed_and_pay_all_or_nothing()
    {
        // Confirming removes the entry, so index 0 means level 2 the first time and level 3 the
        // second.
        var confirm = new Change(_ => Friendship.ConfirmLevelUp(0));
        Assert.Equal(
            "FriendshipLevelUpInfo FriendshipLevelUpInfo FriendshipPointChanged",
            Told(new Change(_ => Friendship.GainFriendshipPoint(Inventor, 20, default))));

        World.Execute(confirm);

        Assert.Equal((102, 3), (Owned(Key.SoftCurrency), Assert.Single(Friendship.UnconfirmedFriendshipLevelUps).Level));
        World.Refuses(confirm, NotGrantable);
    }

    [Fact]
    public void A_gift_has_to_be_owned_and_to_suit_the_character()
    {
        var gifts = CountForQuest(Key.QuestActionGiftPallmerers);
        Give(Key.Milk, 2);
        World.Refuses(Gift(Key.Wheat, 1), "Resource Wheat is not a gift");
        World.Refuses(Gift(Key.Eggs, 1), "The Gift Eggs is neither Generic nor Specific to the npc InventorNPC");
        World.Refuses(Gift(Key.Milk, 3), "Player doesn't have enough Gift Milk");

        World.Execute(Gift(Key.Milk, 2));

        // The quest counts the 2 items given, not the single act of giving.
        Assert.Equal((0, 2), (Owned(Key.Milk), gifts()));
    }

    [Fact]
    public void The_daily_count_starts_anew_at_midnight()
    {
        var midnight = Now.Date.AddDays(1);
        // The last second of the day still counts with Now, and midnight itself belongs to the new
        // day.
        Do(_ => Array.ForEach([Now, midnight.AddSeconds(-1)], Friendship.IncreaseDailyLimitCounter));
        Assert.Equal((2, 0), (Friendship.GetDailyLimitCounter(Now), Friendship.GetDailyLimitCounter(midnight)));

        Do(_ => Friendship.IncreaseDailyLimitCounter(midnight));
        Assert.Equal(1, Friendship.GetDailyLimitCounter(midnight));
    }

    private static ZoneLevelDefinition Level(params List<ZoneIntData> rewards) =>
        new() { XpNeededForNextLevel = 10, LevelUpRewards = rewards };

    private static ZoneSelectAdventureNpcAction Select(Key npc) => new() { AdventureNpc = npc };

    private static Change Gift(Key gift, int amount) => new(zone => zone.FriendshipLogic.GiveGiftToNpc(gift, Inventor, amount));
}
