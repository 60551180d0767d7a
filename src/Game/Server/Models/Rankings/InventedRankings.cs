using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Game.Server;

/// <summary>
/// The rankings of an event without a server. The player's name, look and points are true, and the others are invented around them: the
/// same ones at every look, so that a list doesn't contradict the last. They never touch the zone's generator.
/// </summary>
public sealed class InventedRankings(IInfoService info, IEventRankingService rankings, ZoneTypeNames.Key eventType)
{
    private const int GuildMembers = 15;

    /// <summary>Above 1 the first places lie further apart than the last.</summary>
    private const float Steepness = 1.4f;

    private static readonly string[] FirstNames =
    [
        "Alma", "Bertil", "Clover", "Dora", "Edwin", "Fenna", "Gus", "Hattie", "Ivo", "Juno", "Kit", "Lotte", "Milo", "Nell", "Otto",
        "Pip", "Quentin", "Romy", "Silas", "Tilda", "Ulla", "Vince", "Wren", "Yara",
    ];

    private static readonly string[] LastNames =
    [
        "Ashby", "Birch", "Copper", "Dale", "Elder", "Fern", "Gale", "Heath", "Ivory", "Kettle", "Larch", "Marsh", "Nettle", "Oakes",
        "Pebble", "Reed", "Sparrow", "Thatch", "Vale", "Willow",
    ];

    public static ZonePlayerCustomizationState StandardLook => new()
    {
        Face = FaceStandard,
        Outfit = OutfitStandard,
        SkinTone = SkinTone01,
        HairStyle = HairStyleStandard,
        HairColor = HairColor_Natural_06,
    };

    private string OwnName => info.Player.Customization.CharacterName;

    public static string Name(Random random) =>
        $"{FirstNames[random.Next(FirstNames.Length)]} {LastNames[random.Next(LastNames.Length)]}";

    public EventRankingInfo Group() => new() { RankedPlayers = Bracket(EventRankingType.Normal) };

    public EventRankingInfoWithCustomization Global() => WithLooks(EventRankingType.Global, looks: 3);

    public EventRankingInfoWithCustomization Daily() => WithLooks(EventRankingType.Daily, looks: 1);

    /// <summary>Ends with a line without a name, whatever its points.</summary>
    public EventRankingInfo Participation() => new()
    {
        RankedPlayers = [.. Players(EventRankingType.Team, GuildMembers, place: 0, OwnName), new(0, new PlayerInfo { PlayerId = -1 })],
    };

    public EventTeamRankingInfo Team()
    {
        var (random, size) = (Villagers(EventRankingType.Team), Size(EventRankingType.Team));
        return new()
        {
            RankedGuilds = [.. Points(EventRankingType.Team, size, place: 0).Select((points, rank) => new EventTeamRankingEntryInfo(
                points, rank == 0 ? info.Server.GuildInfo.CurrentGuildInfo : Guild(random)))],
        };
    }

    private static GuildInfo Guild(Random random) => SampleGuilds.CreateDebugGuildInfo(
        random.Next(99_999), $"{random.Next(9)},{random.Next(9)},{random.Next(9)},{random.Next(9)}");

    private static ZonePlayerCustomizationState Look(Random random)
    {
        return new()
        {
            IsFemale = Either(true, false),
            Face = Either(FaceStandard, FaceFestive),
            Outfit = Either(OutfitStandard, OutfitApron),
            SkinTone = Either(SkinTone01, SkinTone04),
            HairStyle = Either(HairStyleStandard, HairStyleShort),
            HairColor = Either(HairColor_Natural_06, HairColorBlack),
        };

        T Either<T>(T one, T other) => random.Next(2) == 0 ? one : other;
    }

    private Random Villagers(EventRankingType type) => new((int)eventType + (int)type);

    private int Size(EventRankingType type) => Math.Max(1, rankings.GetRankingBracketSize(eventType, type));

    /// <summary>Offline the player wins, so he leads from the start. Once the end screen has named a place, the list tells the same.</summary>
    private int PlaceIn(EventRankingType type) =>
        type == EventRankingType.Daily ? 0 : Math.Clamp(rankings.GetSettledRank(eventType, type), 0, Size(type) - 1);

    private EventRankingInfoWithCustomization WithLooks(EventRankingType type, int looks)
    {
        var (random, place) = (Villagers(type), PlaceIn(type));
        return new()
        {
            RankedPlayers = Bracket(type),
            CharacterCustomizations = [.. Enumerable.Range(0, looks).Select(rank => PallmereJsonConvert.SerializeObject(
                rank == place ? info.Player.Customization.Customization : Look(random)))],
        };
    }

    private List<EventRankingEntryInfo> Bracket(EventRankingType type) =>
        Players(type, Size(type), PlaceIn(type), string.IsNullOrEmpty(OwnName) ? "Player" : OwnName);

    private List<EventRankingEntryInfo> Players(EventRankingType type, int size, int place, string ownName)
    {
        var random = Villagers(type);
        return
        [
            .. Points(type, size, place).Select((points, rank) => new EventRankingEntryInfo(points, rank == place
                ? new PlayerInfo { PlayerId = info.Server.PlayerInfo.PlayerId, Name = ownName }
                : new PlayerInfo { PlayerId = random.Next(999_999), Name = Name(random) })),
        ];
    }

    /// <summary>Of each place, the best first.</summary>
    private IEnumerable<int> Points(EventRankingType type, int size, int place)
    {
        var own = rankings.GetOwnPoints(eventType, type);
        return Enumerable.Range(0, size).Select(rank => rank < place
            ? own + (place - rank) * (1 + own / size)
            : (int)(own * MathF.Pow((float)(size - rank) / (size - place), Steepness)));
    }
}
