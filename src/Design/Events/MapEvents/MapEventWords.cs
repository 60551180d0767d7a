namespace Pallmere.Design;

// What the sheets of the tile event and the maze event share.
public static partial class Words
{
    private const int FragmentsOfShopGoal = 12;

    /// <summary>An offer of an event's shop.</summary>
    public static ZoneMazeEventShopOfferConfig Offer(int price, params ZoneIntData[] goods) =>
        new() { EventCurrencyCosts = price, Offer = [.. goods] };

    /// <summary>
    /// A building that is put together from the fragments in an event's shop, yields for a while, and stays as an ornament.
    /// </summary>
    /// <param name="price">Of the ornament alone, from that level on.</param>
    public static void ShopGoal(Key building, Key fragments, Key ornament, (int X, int Y) size, ZoneIntData yield, int price, int level)
    {
        Declare(fragments, ZoneArchetype.FragmentType).With(new ZoneFragmentConfig { Building = building });
        Building(building, ZoneArchetype.LimitedProductionBuildingType, size, price: 0, level: 12).In(Group.FragmentBuildings)
            .With(new ZonePricingConfig { Prices = [new() { Costs = [FragmentsOfShopGoal * fragments] }], IsPriceIncremental = true })
            .With(new ZoneMultiProductionConfig { LootPerLevel = [yield], ProductionTimeInSeconds = 4 * 60 * 60 })
            .With(new ZoneLimitedAutoProductionBuildingConfig { LifeTimeProductionLimit = 14, GiftExplosionReward = [5 * HardCurrency] })
            .With(new ZoneConvertZoneTypeConfig { UpgradeTo = ornament })
            .Change((ZoneConstructionConfig x) => x with { ShowInLevelUpScreen = false });
        Ornament(ornament, size, price, level);
    }

    /// <summary>The steps of a star meter, each with the id "path/stars".</summary>
    public static List<ZoneMilestoneEntryConfig> StarSteps(string path, params (int Stars, ZoneIntData Reward)[] steps) =>
    [
        .. steps.Select(step => new ZoneMilestoneEntryConfig
        {
            EntityId = NewId($"{path}/{step.Stars}"), ProgressRequirement = step.Stars, Rewards = [step.Reward],
                Icon = step.Reward.ZoneType,
        }),
    ];
}

public sealed partial class StageDraft
{
    /// <summary>An event's goals, one after the other, and the quest "Prize" that is met when all of them are done.</summary>
    public void QuestLine(
        ZoneQuestSkin skin, ZoneQuestSkin mainSkin, Key host, ZoneIntData prize,
        params (string Name, Goal Goal, ZoneIntData Reward)[] goals)
    {
        var container = IdOf(Name);
        Quest("Prize", Do(goals.Length, QuestActionCompleteQuestsInStage, icon: prize.ZoneType, at: container))
            .By(host).Gives(prize).OnEntering(container).Edit(x => x.Skin = mainSkin);
        QuestDraft? previous = null;
        foreach (var (quest, goal, reward) in goals)
        {
            var next = Quest(quest, goal).By(host).Gives(reward).Edit(x => x.Skin = skin);
            previous = previous == null ? next.OnEntering(container) : next.After(previous);
        }
    }

    /// <summary>
    /// The tiers of one of an event's achievements, named "achievement1" and so on. Each amount counts from the event's beginning.
    /// </summary>
    public StageDraft Achievement(string achievement, Func<int, Goal> goal, params (int Amount, ZoneIntData Reward)[] tiers)
    {
        QuestDraft<EventMilestoneData>? previous = null;
        foreach (var (index, (amount, reward)) in tiers.Index())
        {
            var next = EventMilestone($"{achievement}{index + 1}", reward, goal(amount));
            previous = previous == null ? next : next.AfterGoalsOf(previous);
        }

        return this;
    }
}
