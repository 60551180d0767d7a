using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Game.Server;

/// <summary>
/// Creates the rankings of an event without a server. The player's name, look and points are real, and the other players are invented. They
/// are the same each time, so that a list doesn't contradict the previous one. The random generator of the game's state isn't used.
/// </summary>
public sealed class InventedRankings(ServerModelContext context, IEventRankingService rankings, RankedEventKind kind)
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
        Face = FaceStandard,
        Outfit = OutfitStandard,
        SkinTone = SkinTone01,
        HairStyle = HairStyleStandard,
        HairColor = HairColor_Natural_06,
    };

    private IInfoService Info => context.InfoService;

    private string OwnName => Info.Player.Customization.CharacterName;

    public static string Name(Random random) =>
        $"{FirstNames[random.Next(FirstNames.Length)]} {LastNames[random.Next(LastNames.Length)]}";

    public EventRankingInfo Group() => new() { RankedPlayers = ListOf(FindRivals(EventRankingType.Normal)) };

    public EventRankingInfoWithCustomization Global() => WithLooks(EventRankingType.Global, looks: 3);

    public EventRankingInfoWithCustomization Daily() => WithLooks(EventRankingType.Daily, looks: 1);

    /// <summary>Returns the contributions of the members. The last row stands for former members, and so has no name.</summary>
    public EventRankingInfo Participation() => new()
    {
        RankedPlayers = [.. ListOf(FindRivals(EventRankingType.Team, GuildMembers)), new(0, new PlayerInfo { PlayerId = -1 })],
    };

    public EventTeamRankingInfo Team()
    {
        var field = FindRivals(EventRankingType.Team);
        List<EventTeamRankingEntryInfo> guilds = [.. field.Rivals.Select(rival => new EventTeamRankingEntryInfo(rival.Points, rival.Guild))];
        guilds.Insert(field.OwnPlace, new(field.OwnPoints, Info.Server.GuildInfo.CurrentGuildInfo));
        return new() { RankedGuilds = guilds };
    }

    /// <summary>Returns the player's rank at the end of the event or day. The list shows the same rank afterwards.</summary>
    public int GetFinalPlace(EventRankingType type) =>
        kind.Rankings.Contains(type) ? FindRivals(type, isOver: true).OwnPlace : 0;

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

    private EventRankingInfoWithCustomization WithLooks(EventRankingType type, int looks)
    {
        var field = FindRivals(type);
        List<ZonePlayerCustomizationState> all = [.. field.Rivals.Select(rival => rival.Look)];
        all.Insert(field.OwnPlace, Info.Player.Customization.Customization);
        return new()
        {
            RankedPlayers = ListOf(field), CharacterCustomizations = [.. all.Take(looks).Select(look => PallmereJsonConvert.SerializeObject(look))],
        };
    }

    private List<EventRankingEntryInfo> ListOf(Field field)
    {
        List<EventRankingEntryInfo> players = [.. field.Rivals.Select(rival => new EventRankingEntryInfo(rival.Points, rival.Player))];
        players.Insert(field.OwnPlace, new(field.OwnPoints, new PlayerInfo
        {
            PlayerId = Info.Server.PlayerInfo.PlayerId, Name = string.IsNullOrEmpty(OwnName) ? "Player" : OwnName,
        }));
        return players;
    }

    private Field FindRivals(EventRankingType type, int? places = null, bool isOver = false)
    {
        var (start, end) = rankings.GetTimes(kind.EventType);
        var elapsed = context.Now - start;
        var length = end - start;
        var day = TimeSpan.FromDays(1);
        var (share, portion) = type == EventRankingType.Daily ? (elapsed / day % 1, day / length) : (elapsed / length, 1);
        var random = RandomOf(type);
        var zeal = random;
        // The best in the world score like the player's group, but earlier, so that the group is never ahead of them. At the end, both are
        // equally hard to beat.
        if (type == EventRankingType.Global)
        {
            share = Math.Pow(share, 0.8);
            zeal = RandomOf(EventRankingType.Normal);
        }

        var count = Math.Max(1, places ?? rankings.GetRankingBracketSize(kind.EventType, type)) - 1;
        var points = RivalScores.Of(kind.EventType, count, isOver ? 1 : share, zeal, portion);
        var rivals = points.ConvertAll(score => new Rival(
            score, new PlayerInfo { PlayerId = random.Next(999_999), Name = Name(random) }, Look(random), Guild(random)));
        var own = rankings.GetOwnPoints(kind.EventType, type);
        return new([.. rivals.OrderByDescending(rival => rival.Points)], own, RivalScores.PlaceOf(own, points));

        Random RandomOf(EventRankingType list) => new(unchecked((int)kind.EventType + (int)list + (int)(start.Ticks / day.Ticks)));
    }

    private sealed record Rival(int Points, PlayerInfo Player, ZonePlayerCustomizationState Look, GuildInfo Guild);

    /// <param name="Rivals">The other players, beginning with the best.</param>
    private sealed record Field(List<Rival> Rivals, int OwnPoints, int OwnPlace);
}
