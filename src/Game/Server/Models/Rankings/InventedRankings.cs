using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Game.Server;

/// <summary>The rankings of an event without a server: the player among invented others. They never touch the zone's generator.</summary>
public sealed class InventedRankings(IInfoService info, IEventRankingService rankings, ZoneTypeNames.Key eventType)
{
    private const int GuildMembers = 15;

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
        Face = FaceStandard, Outfit = OutfitStandard, SkinTone = SkinTone01, HairStyle = HairStyleStandard,
            HairColor = HairColor_Natural_06,
    };

    private string OwnName => info.Player.Customization.CharacterName;

    public static string Name() => $"{FirstNames[Below(FirstNames.Length)]} {LastNames[Below(LastNames.Length)]}";

    public EventRankingInfo Group() => new() { RankedPlayers = Bracket(EventRankingType.Normal) };

    public EventRankingInfoWithCustomization Global() => WithLooks(EventRankingType.Global, looks: 3);

    public EventRankingInfoWithCustomization Daily() => WithLooks(EventRankingType.Daily, looks: 1);

    /// <summary>Ends with a line without a name, whatever its points.</summary>
    public EventRankingInfo Participation() =>
        new() { RankedPlayers = [.. Players(GuildMembers, OwnName), new(Below(10), new PlayerInfo { PlayerId = -1 })] };

    public EventTeamRankingInfo Team()
    {
        var own = new EventTeamRankingEntryInfo(Below(10), info.Server.GuildInfo.CurrentGuildInfo);
        return new() { RankedGuilds = Among(own, Size(EventRankingType.Team), Guild, entry => entry.Points) };
    }

    private static int Below(int limit) => Luck.Dice.Next(limit);

    private static T Either<T>(T one, T other) => Below(2) == 0 ? one : other;

    private static List<T> Among<T>(T own, int size, Func<T> invent, Func<T, int> points) =>
        [.. Enumerable.Range(0, Math.Max(0, size - 1)).Select(_ => invent()).Prepend(own).OrderByDescending(points)];

    private static EventRankingEntryInfo Entry(int playerId, string name) =>
        new(Below(10), new PlayerInfo { PlayerId = playerId, Name = name });

    private static EventTeamRankingEntryInfo Guild() =>
        new(Below(100), SampleGuilds.CreateDebugGuildInfo(Below(99_999), $"{Below(9)},{Below(9)},{Below(9)},{Below(9)}"));

    private static string Look() => PallmereJsonConvert.SerializeObject(new ZonePlayerCustomizationState
    {
        IsFemale = Either(true, false),
        Face = Either(FaceStandard, FaceFestive),
        Outfit = Either(OutfitStandard, OutfitApron),
        SkinTone = Either(SkinTone01, SkinTone04),
        HairStyle = Either(HairStyleStandard, HairStyleShort),
        HairColor = Either(HairColor_Natural_06, HairColorBlack),
    });

    private int Size(EventRankingType type) => rankings.GetRankingBracketSize(eventType, type);

    private EventRankingInfoWithCustomization WithLooks(EventRankingType type, int looks) =>
        new() { RankedPlayers = Bracket(type), CharacterCustomizations = [.. Enumerable.Range(0, looks).Select(_ => Look())] };

    private List<EventRankingEntryInfo> Bracket(EventRankingType type)
    {
        var rows = Players(Size(type), string.IsNullOrEmpty(OwnName) ? "Player" : OwnName);

        // Once the end screen has named a place, the list behind it must not tell another.
        if (type != EventRankingType.Daily && rankings.GetSettledRank(eventType, type) is >= 0 and var place && place < rows.Count)
        {
            var own = rows.FindIndex(row => row.Player.PlayerId == info.Server.PlayerInfo.PlayerId);
            (rows[place], rows[own]) = (rows[place] with { Player = rows[own].Player }, rows[own] with { Player = rows[place].Player });
        }

        return rows;
    }

    private List<EventRankingEntryInfo> Players(int count, string ownName) =>
        Among(Entry(info.Server.PlayerInfo.PlayerId, ownName), count, () => Entry(Below(999_999), Name()), entry => entry.Points);
}
