/*
 * Defines two timed stages with the same course but different goods, sites and prizes. WriteMill
 * and WriteOrchard declare what is special to a stage, lay out its map and pass a Cast of keys to
 * WriteEvent. WriteEvent adds the quests, milestones, pass and dates that both have in common, and
 * returns the stage's id. Write collects the two ids in the journey config. A change in WriteEvent
 * or WriteMilestones therefore affects both stages, while a change in a Cast affects one.
 */
namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key TrailTicket = NewKey();
    public static readonly Key Cogs = NewKey(), Flotsam = NewKey(), MillSluice = NewKey(), OldMill = NewKey();
    public static readonly Key LP_Watermill = NewKey(), Deco_Watermill = NewKey();
    public static readonly Key Beeswax = NewKey(), WildComb = NewKey(), BeeGarden = NewKey(), OldBeeHouse = NewKey();
    public static readonly Key LP_BeeHouse = NewKey(), Deco_BeeHouse = NewKey(), Honey = NewKey();
}

/// <summary>
/// Two stages that are open in turn, for five days each. Both have things to find, a small site and a large one, and the large one is the
/// prize that the player takes home. Their dates are in the distant past, because the stages are reached as journeys.
/// </summary>
internal sealed class TimedStagesSheet : ISheet
{
    /// <summary>
    /// Sets the lowest player level for the journey and also the experience for building: a step of
    /// a site gives 3 * 18 = 54 CharacterXp.
    /// </summary>
    private const int Level = 18;

    public void Write()
    {
        Declare(TimedStageEvent, ZoneArchetype.EventClassificationType);
        // Declared once here and not in WriteEvent, because the passes of both stages count the
        // same ticket.
        Declare(TrailTicket, ZoneArchetype.EventPassEventProgress, Group.UserResources);
        // The two stages are written while this list is being built, so the calls do more than
        // return ids. The pause of 336 hours is 14 days.
        Set(new ZoneTimedStageUserJourneyConfig
        {
            AvailableTimedStages = [WriteMill(), WriteOrchard()],
            MinPlayerLevel = Level,
            MinHoursAfterLastEvent = 336,
            AllowParallelChestEvent = true,
            AllowParallelMazeEvent = true,
            AllowParallelTileEvent = true,
            AllowParallelMultiStageEvent = true,
        });
    }

    private static EntityId WriteMill()
    {
        // One Flotsam carries 2 Cogs. The sluice needs 2 + 2 = 4 and the mill 3 + 2 + 3 = 8, so
        // six Flotsam cover the 12 Cogs. The quests ask for 2 + 6 = 8 cleared, which leaves 4 Cogs
        // over. Check this sum when you change an amount.
        Obstacle(Flotsam, (3, 3), energy: 50, 2 * Cogs).Height(0.8f);
        Site(MillSluice, (5, 4), [2 * Cogs, 4 * WoodLogs], [2 * Cogs, 4 * Stones]).Height(1.8f);
        Site(OldMill, (8, 8), [3 * Cogs, 4 * Clay], [2 * Cogs, 4 * WoodLogs], [3 * Cogs, 3 * Stones]).Height(4);
        Prize(LP_Watermill, Deco_Watermill, size: (8, 8), 12 * Energy, price: 120000, level: 36);
        // The names SmallSite and LargeSite are a contract with WriteEvent, which looks up the
        // placed sites by them. Both stages must use the same two names.
        var mill = WildStage("FloodedMill", default, ZoneStageType.TimedStage, TimedStageMaps.Mill,
                ('u', Flotsam), ('3', SilverChest), ('A', Placed(MillSluice, "SmallSite", step: 0)), ('S', Placed(OldMill, "LargeSite", step: 0)))
            .Weather(SpringMorning);
        return WriteEvent(
            mill, new(Anton, Flotsam, Cogs, MillSluice, OldMill, LP_Watermill), ground: ReedBed, barrier: FallenTree, daysAgo: 30);
    }

    private static EntityId WriteOrchard()
    {
        // The amounts of Beeswax match those of Cogs at the mill: 2 for a comb, 4 for the garden
        // and 8 for the bee house. That is why the same quest counts work for both stages.
        Obstacle(WildComb, (2, 2), energy: 50, 2 * Beeswax).Height(1.3f);
        Site(BeeGarden, (5, 4), [2 * Beeswax, 6 * Grass], [2 * Beeswax, 6 * DryTwigs]).Height(1.2f);
        Site(OldBeeHouse, (7, 6), [3 * Beeswax, 6 * WoodLogs], [2 * Beeswax, 4 * Stones], [3 * Beeswax, 4 * WoodLogs]).Height(3);
        // Honey is what the bee house yields at the player's home, so it is an ordinary good of
        // the Barn. Unlike Beeswax, it isn't converted into coins when the event ends.
        Item(Honey, ZoneArchetype.ResourceType, Barn).Worth(60);
        Prize(LP_BeeHouse, Deco_BeeHouse, size: (7, 6), 2 * Honey, price: 100000, level: 34);
        var orchard = WildStage("BeeOrchard", default, ZoneStageType.TimedStage, TimedStageMaps.Orchard,
                ('k', WildComb), ('3', SilverChest), ('A', Placed(BeeGarden, "SmallSite", step: 0)), ('S', Placed(OldBeeHouse, "LargeSite", step: 0)))
            .Edit(meta => meta.Theme = AssetVariation.Forest);
        return WriteEvent(
            orchard, new(Bea, WildComb, Beeswax, BeeGarden, OldBeeHouse, LP_BeeHouse), ground: TallGrass, barrier: Bramble, daysAgo: 20);
    }

    /// <summary>
    /// Each array of materials is one building step with its own reward. A site with two arrays
    /// gives 2 * 54 = 108 CharacterXp in total, and one with three gives 162.
    /// </summary>
    private static KeyDraft Site(Key key, (int X, int Y) size, params ZoneIntData[][] materials) =>
        Thing(key, ZoneArchetype.MiniProject, size).BuiltInSteps(rewardOfEach: 3 * Level * CharacterXp, materials);

    /// <summary>Declares a prize. It gives goods three times a day for three weeks, and then becomes a decoration.</summary>
    /// <param name="price">The price of the decoration alone, which is for sale from the given level on.</param>
    private static void Prize(Key building, Key ornament, (int X, int Y) size, ZoneIntData yield, int price, int level)
    {
        // A run takes 8 hours, so there are three a day, and the limit of 63 is 3 * 21 days. The
        // building can't be bought, and the price and level that the caller passes go to the
        // ornament below.
        Building(building, ZoneArchetype.LimitedProductionBuildingType, size, price: 800, level: 0).NotForSale()
            .With(new ZoneMultiProductionConfig { LootPerLevel = [yield], ProductionTimeInSeconds = 8 * 60 * 60 })
            .With(new ZoneLimitedAutoProductionBuildingConfig { LifeTimeProductionLimit = 63, GiftExplosionReward = [50 * Energy] })
            .With(new ZoneConvertZoneTypeConfig { UpgradeTo = ornament });
        // It has the size of the building, so that it fits on the same cells when the building
        // turns into it.
        Ornament(ornament, size, price, level);
    }

    /// <summary>
    /// Expects that the stage already contains both named sites, and that the cast's find, sites
    /// and prize are declared. The material is the exception, because it is declared here.
    /// </summary>
    private static EntityId WriteEvent(StageDraft stage, Cast cast, Key ground, Key barrier, int daysAgo)
    {
        var id = IdOf(stage.Name);
        Resource(cast.Material).Gathered(energy: 3).StoredIn(Special).Unsellable();
        // The order follows the supply of material. Two finds give 4 units, just enough for the
        // first site, and the six later ones give 12 for the 8 that the large site needs. There
        // are eight quests, and the last gift below requires eight, so adjust it if you add or
        // remove one.
        stage.QuestLine(ZoneQuestSkin.TimedStageEvent, ZoneQuestSkin.TimedStageEventMain, cast.Host, 1 * cast.Prize,
            ("Ground", Clear(3, ground), 10 * Energy),
            ("Finds", Clear(2, cast.Find), 100 * SoftCurrency),
            ("Barrier", Clear(2, barrier), 15 * Energy),
            ("First", Repair(cast.FirstSite, stage["SmallSite"]), 150 * SoftCurrency),
            ("Search", Discover(cast.Site, stage["LargeSite"]), 15 * Energy),
            ("Chest", Clear(1, SilverChest), 150 * SoftCurrency),
            ("MoreFinds", Clear(6, cast.Find), 20 * Energy),
            ("Site", Repair(cast.Site, stage["LargeSite"]), 300 * SoftCurrency));
        WriteMilestones(stage, cast);
        // The start is counted back from EditionDate. The mill starts 30 days before it and lasts
        // 5, so it ends 25 days before, and the orchard starts at 20. The stages would overlap if
        // these starts were less than 5 days apart. FinalReward has to name the same prize as the
        // quest line.
        AddToEntity(new ZoneTimedStageEventConfig
        {
            StageId = id,
            FinalReward = 1 * cast.Prize,
            NpcZoneType = cast.Host,
            EventStartingTime = EditionDate.AddDays(-daysAgo).Ticks,
            EventDurationInDays = 5,
            QuestMilestones = [Gift(quests: 2, 20 * Energy), Gift(quests: 5, 1 * Hourglass), Gift(quests: 8, 8 * HardCurrency)],
            PassEventId = Pass($"{stage.Name}Pass", TrailTicket, conversion: 15,
                (2, 10 * Energy, 40 * Energy), (5, 100 * SoftCurrency, 400 * SoftCurrency), (9, 1 * Fertilizer, 2 * Hourglass),
                (14, 20 * Energy, 80 * Energy), (19, 200 * SoftCurrency, 800 * SoftCurrency), (25, 4 * HardCurrency, 30 * HardCurrency)),
            EndEventItemConversions = [IntoCoins(cast.Material, coins: 10)],
        });
        return id;

        // The id contains the stage's name and the number of quests, so the two stages don't
        // collide, but two gifts of one stage must have different counts.
        ZoneQuestMilestoneConfig Gift(int quests, ZoneIntData reward) => new()
        {
            EntityId = NewId($"{stage.Name}/{quests} quests"), RequiredQuestCount = quests, Rewards = [reward], Icon = reward.ZoneType,
        };
    }

    private static void WriteMilestones(StageDraft stage, Cast cast)
    {
        // Eight is the sum of the two quests for finds, 2 + 6, so a player who finishes the quest
        // line has cleared enough.
        stage.Milestone("AllFinds", points: 1, Clear(8, cast.Find));
        stage.Milestone("Rocks", points: 1, Clear(3, StoneMedium002));
        stage.Milestone("Trees", points: 1, Clear(2, AshTreeMedium));
        // The three milestones give one point each, but the list of point rewards is empty, so the
        // reward is the final one. The achievement Material counts cleared finds, not gathered
        // goods.
        stage.With(new ZoneStageMilestonesRewardConfig { FinalRewards = [5 * HardCurrency], PointRewards = [] })
            .Achievement("Material", amount => Clear(amount, cast.Find), (2, 10 * Energy), (5, 20 * Energy))
            .Achievement("Wood", amount => Clear(amount, AshTreeMedium), (1, 80 * SoftCurrency), (2, 160 * SoftCurrency))
            .With(new ZoneEventMilestonesRewardConfig { FinalRewards = [10 * HardCurrency] });
    }

    /// <summary>
    /// The keys in which the two stages differ. Five of the six have the same type, as does the
    /// host, so the compiler won't notice two swapped arguments.
    /// </summary>
    private sealed record Cast(Key Host, Key Find, Key Material, Key FirstSite, Key Site, Key Prize);
}
