namespace Pallmere.Design;

// Contains the words that the tile event and the maze event share.
public static partial class Words
{
    private const int FragmentsOfShopGoal = 12;

    /// <summary>Creates an offer for the shop of an event.</summary>
    public static ZoneMazeEventShopOfferConfig Offer(int price, params ZoneIntData[] goods) =>
        new() { EventCurrencyCosts = price, Offer = [.. goods] };

    /// <summary>
    /// Declares a building that is built from fragments in an event's shop. It gives goods for some time and then becomes a decoration.
    /// </summary>
    /// <param name="price">The price of the decoration alone, which is for sale from the given level on.</param>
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

    /// <summary>Creates the steps of a star meter. Their ids have the form "path/stars".</summary>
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
    /// <summary>
    /// Adds the goals of an event, which follow one another, and the quest "Prize", which is completed after the last of them.
    /// </summary>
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
    /// Adds the steps of an achievement, named "achievement1" and so on. The amounts are counted from the beginning of the event.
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
