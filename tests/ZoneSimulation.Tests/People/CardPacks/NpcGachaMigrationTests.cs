using Pallmere.ZoneSimulation.Tests.Simulation;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.CardPacks;

public class NpcGachaMigrationTests
{
    private readonly RecordedZone _zone = new();
    private List<ZoneIntData> _removed = [];
    private List<ZoneIntData> _granted = [];
    private int _cardLevel;

    public NpcGachaMigrationTests() => _zone
        .Answer("EntityQuery.GetAll", Array.Empty<EntityId>())
        .Answer("GameDesign.GiftConfig.GetEnumerator", _ => Gifts(Key.Mug))
        .Answer("FriendshipLogic.GetAllUpgradeKits", new HashSet<Key>())
        .Answer("FriendshipLogic.GetMaxTitleLevel", 10)
        .Answer("ItemLogic.GetAmount", arguments => arguments[0] is Key.Mug ? 4 : 0)
        .Answer("RewardOverviewLogic.GetAllItems", Array.Empty<ZoneRewardOverviewItemState>())
        .Answer("LevelLogic.Data.TryGet", arguments => FriendshipLevel(arguments, 1))
        .Answer("NpcGachaNpcLogic.NpcStatesData.Set", arguments => _cardLevel = ((ZoneNpcGachaNpcState)arguments[0]!).Level)
        .Answer("NpcGachaNpcLogic.GetLevelDefinitionsForNpc", Array.Empty<ZoneLevelDefinition>())
        .Answer("CompensationLogic.AddCompensation", arguments =>
            (_removed, _granted) = ((List<ZoneIntData>)arguments[1]!, (List<ZoneIntData>)arguments[2]!));

    [Fact]
    public void Gifts_in_the_reward_overview_are_made_up_for_but_not_taken_from_the_storage()
    {
        _zone.Answer("RewardOverviewLogic.GetAllItems", new ZoneRewardOverviewItemState[]
        {
            new() { ZoneType = Key.Mug, Amount = 3, RewardLevel = 1 },
            new() { ZoneType = Key.NpcCabin, Amount = 1 },
        });

        Migrate();

        Assert.Equal([new ZoneIntData(Key.Mug, 7)], _removed);
        Assert.Contains("ItemLogic.Deduct(Mug, 4, False)", _zone.Calls);
        Assert.Contains("RewardOverviewLogic.RemoveRewardEntry(Mug, 1)", _zone.Calls);
        Assert.Contains("RewardOverviewLogic.AddReward(2021298233, 0)", _zone.Calls);
        Assert.Equal(2, _zone.Calls.Count(call => call.StartsWith("ItemLogic.Add(")));
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(5, 5, 0)]
    [InlineData(15, 9, 7)]
    [InlineData(25, 9, 11)]
    public void Friendship_becomes_a_card_level_and_packs(int friendship, int cardLevel, int packs)
    {
        _zone.Answer("LevelLogic.Data.TryGet", arguments => FriendshipLevel(arguments, friendship));

        Migrate();

        Assert.Equal(cardLevel, _cardLevel);
        Assert.Equal(packs, _granted.Sum(item => item.Value));
    }

    private static IEnumerator<ZoneGiftConfig> Gifts(params Key[] types) =>
        types.Select(type => new ZoneGiftConfig { GiftType = type }).ToList().GetEnumerator();

    private static object FriendshipLevel(object?[] arguments, int level)
    {
        arguments[1] = new ZoneLevelState { Level = level };
        return true;
    }

    private void Migrate() => NpcGachaMigrationUtils.PerformNpcGachaMigration(_zone.Locator, new DateTime(2026, 5, 1));
}
