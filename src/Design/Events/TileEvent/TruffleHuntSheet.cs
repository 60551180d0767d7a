/*
 * Builds the data of one tile event: its keys, stage, schedule, quests and rules. Write declares
 * the keys first, then creates the stage whose draft WriteQuests fills with goals. The rules are a
 * single ZoneTileEventConfig made in three passes: Board creates it, and WithShops and WithPrizes
 * return copies with further properties set. The stage, the quests and the rules refer to one
 * another through the id that comes from Name. The small methods at the end turn short argument
 * lists into the config types of the game.
 */
using static Modules.ZoneSimulation.Config.ZoneTileEvenToolDestructionType;
using static Modules.ZoneSimulation.Config.ZoneTileEventTileType;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Acorns = NewKey(), TruffleTicket = NewKey();
    public static readonly Key HuntSpade = NewKey(), HuntRake = NewKey(), HuntPig = NewKey(), HuntErrand = NewKey();
    public static readonly Key HuntStump = NewKey(), HuntBoulder = NewKey(), HuntOak = NewKey(), HuntGate = NewKey();
    public static readonly Key Hazelnuts = NewKey(), Pinecones = NewKey(), Toadstools = NewKey(), BlackTruffles = NewKey();
    public static readonly Key Deco_StonePig = NewKey(), Deco_ToadstoolHouse = NewKey();
    public static readonly Key LP_ToadstoolHouse = NewKey(), LP_ToadstoolHouse_Fragments = NewKey();
}

/// <summary>The tile event. The player rakes a way through the wood to the next gate, and finds things under the leaves.</summary>
internal sealed class TruffleHuntSheet : ISheet
{
    private const string Name = "TruffleHunt";

    /// <summary>
    /// Drives both the declaration of the tools and their conversion into coins when the event
    /// ends. A new tool also needs its own entry in Board, which says what it can clear. Energy is
    /// a tool on the board too, but it stays out of this list, so it is neither declared as an
    /// event item nor converted.
    /// </summary>
    private static readonly Key[] Tools = [HuntSpade, HuntRake, HuntPig];
    /// <summary>
    /// Drives the declaration of the finds and their conversion, like the list of tools. The
    /// errands in Board ask for these keys, so a find that is used there has to be listed here as
    /// well.
    /// </summary>
    private static readonly Key[] Finds = [Hazelnuts, Pinecones, Toadstools, BlackTruffles];

    public void Write()
    {
        DeclareKeys();
        var hunt = Stage(Name, default, TileEventStage);
        Schedule(IdOf(Name), TileEvent);
        WriteQuests(hunt, IdOf(Name));
        // The two With methods set different properties, so neither overwrites what the other has
        // set. Nothing is stored until AddToEntity gets the finished copy.
        AddToEntity(WithPrizes(WithShops(Board())));
    }

    private static void DeclareKeys()
    {
        Declare(TileEvent, ZoneArchetype.EventClassificationType);
        Item(Acorns, ZoneArchetype.CurrencyType, Special).Unsellable().In(Group.EventCurrency, Group.UserResources);
        Declare(TruffleTicket, ZoneArchetype.EventPassEventProgress, Group.UserResources);
        Declare(TileEventStar, ZoneArchetype.IconType, Group.TileEventStageStar);
        Declare(HuntErrand, ZoneArchetype.IconType, Group.TileEventMission);
        Declare([TLO_NormalObstacle, HuntStump, HuntBoulder, HuntOak], ZoneArchetype.IconType, Group.GenerateTexture);
        // The gate is declared apart from the obstacles because it doesn't join their
        // GenerateTexture group.
        Declare(HuntGate, ZoneArchetype.IconType);
        foreach (var tool in Tools)
            EventItem(tool).In(Group.TileEventTools);
        foreach (var find in Finds)
            EventItem(find).In(Group.TileEventMission);
        // This item joins neither the tools nor the finds, so it gets no coin conversion in
        // WithShops. The pass gives one of it in its first step.
        EventItem(PassRewardTileEventExtraMission);
        Ornament(Deco_StonePig, size: (3, 3), price: 5000, level: 22);
        // The house is tied to its fragments here. WithShops makes the fragments the goal of the
        // shop and puts them in several offers, and the pass gives four more in its step at 72.
        ShopGoal(LP_ToadstoolHouse, LP_ToadstoolHouse_Fragments, Deco_ToadstoolHouse, size: (4, 4), yield: 2 * Truffles,
            price: 80000, level: 32);

        // Returns the draft, so that the caller can still add the group that differs between tools
        // and finds.
        static KeyDraft EventItem(Key key) => Item(key, ZoneArchetype.Consumable, Special).Level(1).Unsellable();
    }

    /// <summary>
    /// Storing happens here too: TruffleHuntSlices.Write adds the slices as entities and returns
    /// their ids. Energy targets NormalObstacle alone, the spade and the pig also target
    /// DifficultObstacle, and no tool targets HardBlock, so a new slice must leave a way around the
    /// oaks. The list of normal obstacles holds the tile for 8 energy twice and the stump for 16
    /// once. Acorns get three places in each half of the board, which makes 6 * 10 = 60 Acorns.
    /// </summary>
    private static ZoneTileEventConfig Board() => new()
    {
        EventId = IdOf(Name),
        EventCurrency = Acorns,
        InitialEventCurrency = 30,
        TutorialUrl = "",
        Slices = TruffleHuntSlices.Write(),
        NormalObstacleTiles = [Tile(TLO_NormalObstacle, energy: 8), Tile(TLO_NormalObstacle, energy: 8), Tile(HuntStump, energy: 16)],
        DifficultObstacleTiles = [Tile(HuntBoulder, energy: 30)],
        TaskObstacleTiles = [],
        HardBlockerTiles = [new() { TileVisual = HuntOak }],
        MapEndTiles = [new() { TileVisual = HuntGate }],
        Tools =
        [
            Tool(Energy, SingleCell, NormalObstacle), Tool(HuntSpade, SingleCell, NormalObstacle, DifficultObstacle),
            Tool(HuntRake, ExpandingColumn, NormalObstacle, Empty, MapStart),
            Tool(HuntPig, SurroundingCells, NormalObstacle, DifficultObstacle),
        ],
        TileRewards =
        [
            Hidden(1 * TileEventStar, Between(5, 30), Between(35, 60), Between(65, 90)),
            Hidden(10 * Acorns, Between(0, 50, 3), Between(50, 100, 3)),
            Hidden(1 * HuntSpade, Between(0, 30)), Hidden(1 * HuntRake, Between(20, 70)), Hidden(1 * HuntPig, Between(50, 100)),
        ],
        MissionFreeSlotsAmount = 2,
        MissionPremiumSlotsAmount = 1,
        MissionsSpawnRanges = [Between(5, 40)],
        Missions =
        [
            Errand("Nuts", chance: 35, [5 * Hazelnuts], 30 * Acorns, 1 * HuntRake),
            Errand("Kindling", chance: 35, [6 * Pinecones], 30 * Acorns, 2 * HuntSpade),
            Errand("Soup", chance: 30, [4 * Toadstools, 2 * Hazelnuts], 40 * Acorns, 20 * Energy),
            Errand("Truffles", chance: 15, [3 * BlackTruffles], 60 * Acorns, 1 * HuntPig),
        ],
    };

    /// <summary>
    /// Three of the eight regular offers are the configured amount, and the interval is 4 * 60 * 60
    /// = 14400 seconds, or six resets a day. The last tool offer is a bundle: its parts cost 6 + 10
    /// + 14 = 30 diamonds singly, and 24 together. The conversions come to eight entries, one for
    /// Acorns, three from Tools and four from Finds.
    /// </summary>
    private static ZoneTileEventConfig WithShops(ZoneTileEventConfig rules) => rules with
    {
        ShopGoal = LP_ToadstoolHouse_Fragments,
        ShopOffersAmount = 3,
        ShopOfferResetIntervalSeconds = 4 * 60 * 60,
        ShopOffers =
        [
            Offer(25, 1 * LP_ToadstoolHouse_Fragments), Offer(45, 2 * LP_ToadstoolHouse_Fragments),
            Offer(30, 1 * LP_ToadstoolHouse_Fragments, 50 * SoftCurrency), Offer(20, 15 * Energy), Offer(25, 2 * HuntSpade),
            Offer(30, 1 * HuntRake), Offer(15, 120 * SoftCurrency), Offer(30, 2 * Fertilizer),
        ],
        ShopSpecialOffers = [Offer(50, 2 * LP_ToadstoolHouse_Fragments, 1 * HuntPig), Offer(50, 40 * Energy, 2 * HardCurrency)],
        TileEventShopOffers =
        [
            ToolOffer(6, 3 * HuntSpade), ToolOffer(10, 2 * HuntRake), ToolOffer(14, 2 * HuntPig),
            ToolOffer(24, 3 * HuntSpade, 2 * HuntRake, 2 * HuntPig),
        ],
        EndEventItemConversions =
            [IntoCoins(Acorns, coins: 3), .. Tools.Select(tool => IntoCoins(tool, 20)), .. Finds.Select(find => IntoCoins(find, 5))],
    };

    /// <summary>
    /// The first numbers of the pass steps rise from 2 to 90, and the gap between them grows by
    /// two, from 4 up to 18. Keep them ascending when a step is added. The two StarSteps calls get
    /// different name prefixes, so that their steps don't share names. The three bracket sizes use
    /// the same constant.
    /// </summary>
    private static ZoneTileEventConfig WithPrizes(ZoneTileEventConfig rules) => rules with
    {
        PassEventId = Pass("TrufflePass", TruffleTicket, conversion: 10,
            (2, 10 * Acorns, 1 * PassRewardTileEventExtraMission), (6, 1 * HuntSpade, 3 * HuntRake), (12, 15 * Energy, 60 * Energy),
            (20, 20 * Acorns, 80 * Acorns), (30, 1 * HuntRake, 3 * HuntPig), (42, 150 * SoftCurrency, 600 * SoftCurrency),
            (56, 1 * HuntPig, 100 * Energy), (72, 40 * Acorns, 4 * LP_ToadstoolHouse_Fragments),
            (90, 5 * HardCurrency, 40 * HardCurrency)),
        StarMeterMilestoneConfig = new()
        {
            NormalRewards = StarSteps($"{Name}/stars", (2, 1 * HuntRake), (5, 25 * Energy), (9, 1 * HuntPig), (14, 5 * HardCurrency)),
            InfiniteRewards = StarSteps($"{Name}/more stars", (4, 30 * Acorns), (8, 20 * Energy), (12, 1 * HuntPig)),
            FinishedStageStarsReward = [25 * Acorns],
        },
        RankingBracketSize = BracketSize,
        GlobalRankingBracketSize = BracketSize,
        TeamRankingBracketSize = BracketSize,
        RankingRewardRanges = Ranks([60 * Energy, 300 * SoftCurrency], [40 * Energy], [20 * Energy]),
        GlobalRankingRewardRanges = Ranks([5 * HardCurrency], [3 * HardCurrency], [1 * HardCurrency]),
        DailyRankingRewardRanges = Ranks([20 * Acorns, 1 * HuntRake], [15 * Acorns], [10 * Acorns]),
        TeamRankingRewardRanges = Ranks([40 * Energy], [25 * Energy], [10 * Energy]),
    };

    /// <summary>
    /// The id must be that of the hunt's own stage, because it ties the goals to this board. Write
    /// passes the same IdOf(Name) that Board uses as EventId.
    /// </summary>
    private static void WriteQuests(StageDraft hunt, EntityId id)
    {
        hunt.QuestLine(ZoneQuestSkin.TileStageEvent, ZoneQuestSkin.TileStageEventMain, Jory, 1 * Deco_StonePig,
            ("Leaves", Do(5, QuestActionTileEventClearObstacles, icon: TLO_NormalObstacle, stage: id), 2 * HuntRake),
            ("Gate", Do(1, QuestActionTileEventFinishStage, icon: HuntGate, stage: id), 1 * HuntPig),
            ("Tools", Do(4, QuestActionTileEventUseTools, icon: HuntRake, stage: id), 30 * Acorns),
            ("Errands", Do(2, QuestActionFinishMissions, icon: HuntErrand, stage: id), 30 * Energy),
            ("Stars", Do(2, QuestActionTileEventFinishStageWithAllStars, icon: TileEventStar, stage: id), 50 * Acorns));
        // The function makes a goal from the first number of a step, so (3, ...) and (8, ...)
        // become goals of three and eight finished boards. The tools found are counted in the same
        // way, with 5 and 15.
        hunt.Achievement("Boards", times => Do(times, QuestActionTileEventFinishStage, icon: HuntGate, stage: id),
                (3, 100 * SoftCurrency), (8, 250 * SoftCurrency))
            .Achievement("Finds", times => Do(times, QuestActionTileEventFindTools, icon: HuntSpade, stage: id),
                (5, 15 * Energy), (15, 30 * Energy))
            .With(new ZoneEventMilestonesRewardConfig { FinalRewards = [5 * HardCurrency] });
    }

    /// <summary>
    /// Used for obstacles that cost energy and can hide rewards. Board creates the oak and the gate
    /// directly, without setting an energy cost or the reward flag.
    /// </summary>
    private static ZoneTileEventTileConfig Tile(Key look, int energy) =>
        new() { TileVisual = look, EnergyCost = energy, CanHaveRewards = true };

    private static ZoneTileEventTileToolConfig Tool(
        Key tool, ZoneTileEvenToolDestructionType pattern, params ZoneTileEventTileType[] takes) =>
        new() { ToolKey = tool, DestructionType = pattern, CanBePlacedOnNonEmptyTiles = true, TileTypeTargets = [.. takes] };

    /// <summary>Creates a range, in percent of the board's length.</summary>
    private static ZoneTileEventSpawnRangeDefinition Between(int from, int to, int amount = 1) =>
        new() { RangeStartPercentage = from, RangeEndPercentage = to, RangeSpawnAmount = amount };

    /// <summary>
    /// The id is made from the name of the goods without their amount, so two entries for the same
    /// goods would ask for the same id. Give several ranges to one entry instead, as the star does:
    /// its three ranges have the default amount of 1, which makes three stars.
    /// </summary>
    private static ZoneTileEventTileRewardConfig Hidden(ZoneIntData goods, params ZoneTileEventSpawnRangeDefinition[] places) => new()
    {
        EntityId = NewId($"{Name}/{DesignIds.NameOf(goods.ZoneType)}"), RewardVisual = goods.ZoneType, Rewards = [goods],
        SpawnRanges = [.. places],
    };

    /// <summary>
    /// The name goes into the id and nowhere else, so it must differ between errands. The wanted
    /// goods are a plain array because a call can have just one params list, and the rewards use
    /// it.
    /// </summary>
    private static ZoneTileEventMissionConfig Errand(string name, int chance, ZoneIntData[] wanted, params ZoneIntData[] rewards) => new()
    {
        EntityId = NewId($"{Name}/errand {name}"), MissionVisual = HuntErrand, ObjectiveSpawnChanceInPercent = chance,
        MissionObjectives = [.. wanted], Rewards = [.. rewards],
    };

    private static ZoneTileEventShopOffer ToolOffer(int diamonds, params ZoneIntData[] tools) =>
        new() { Cost = diamonds * HardCurrency, Offer = [.. tools] };

    /// <summary>
    /// RankPrizes decides how many players each range covers. The tile event has a range type of
    /// its own, so the amounts and rewards are carried over one by one, in the order of the ranks.
    /// </summary>
    private static List<ZoneTileEventRankingRewardRangeConfig> Ranks(ZoneIntData[] first, ZoneIntData[] runnersUp, ZoneIntData[] topTen) =>
        RankPrizes(first, runnersUp, topTen).ConvertAll(range =>
            new ZoneTileEventRankingRewardRangeConfig { PlayerAmount = range.PlayerAmount, Rewards = range.Rewards });
}
