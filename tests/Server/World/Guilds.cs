/*
 * Keeps the guilds in memory and answers the requests about guilds, event rankings and reports.
 * The constructor maps the paths to handlers. Those that change membership go through Found, Admit
 * and Remove, which tests can also call directly, so the member list, the farm's GuildId and the
 * chat channels change together. The rankings are computed on request from LoyaltyPoints and
 * EventPoints. The public methods run inside the server's lock and call one another there, so the
 * lock has to allow nested calls.
 */
using static Pallmere.Game.Server.PallmereErrorCode;

namespace Pallmere.TestServer;

public sealed class Guild(long id)
{
    public long Id => id;
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public string Banner { get; set; } = "0,0,0,0";
    public int MinLevel { get; set; }
    public bool IsRestricted { get; set; }
    public long LoyaltyPoints { get; set; }

    /// <summary>The members in the order in which they have joined.</summary>
    public OrderedDictionary<Account, GuildRole> Members { get; } = [];

    /// <summary>
    /// Both channel names come from the id, which can't change, so renaming a guild doesn't
    /// separate its members from their chat. Guild 3 uses guild-3 and guild-messages-3.
    /// </summary>
    public string Channel => $"guild-{id}";
    public string MessagesChannel => $"guild-messages-{id}";
}

/// <summary>The guilds with their members and chat channels, and the reports of players.</summary>
public sealed class Guilds
{
    /// <summary>
    /// A name or description that contains this text is refused. The comparison is ordinal, so case
    /// matters.
    /// </summary>
    private const string Forbidden = "weed";
    private const int TopSectionSize = 3;

    private readonly GameServer _server;
    /// <summary>
    /// Incremented before use, so the first guild gets id 1 and 0 stays free to mean "no guild" in
    /// a farm's GuildId. The id of a removed guild isn't used again.
    /// </summary>
    private long _lastId;

    internal Guilds(GameServer server)
    {
        _server = server;
        Map("create", Create);
        Map("changeSettings", ChangeSettings);
        Map("changeRole", ChangeRole);
        Map("kick", Kick);
        Map("join", (farm, body) => Find(body) is { } guild ? Join(farm, guild) : Refuse(NOT_FOUND));
        Map("leave", (farm, _) => GuildOf(farm.Account) is { } guild ? Leave(farm.Account, guild) : Refuse(NOT_FOUND));
        Map("getDetails", (farm, body) => Find(body) is { } guild ? Details(guild, farm.Account) : Refuse(NOT_FOUND));
        // Full guilds are left out. The asker's own guild isn't filtered, so it is listed while it
        // has room.
        Map("getSuggested", (_, _) => List(All.Where(guild => guild.Members.Count < Capacity)));
        Map("search",
            (_, body) => List(All.Where(guild => guild.Name.Contains((string)body["searchText"]!, StringComparison.OrdinalIgnoreCase))));
        Map("getRanking", (farm, _) => Ranking(GuildOf(farm.Account)));
        // This pattern also matches the two exact paths mapped after it, so check how MapGame
        // resolves overlaps before changing the order or the pattern.
        server.MapGame("/pallmere/eventRanking/get*", (farm, _) => RankingWithoutRivals(farm.Account));
        server.MapGame("/pallmere/eventRanking/getTeamRankingParticipation", (farm, _) => Contributions(GuildOf(farm.Account)));
        server.MapGame("/pallmere/eventRanking/getTeamRanking", (_, _) => TeamRanking());
        server.MapGame("/pallmere/affront/*", (_, request) =>
        {
            // The whole request is kept, so a test can check what the game has reported.
            Reports.Add(request);
            return GameServer.Done();
        });
    }

    public List<Guild> All { get; } = [];
    public List<Request> Reports { get; } = [];
    /// <summary>
    /// Limits joining by request and the suggestions. Found and Admit don't check it, so a test can
    /// fill a guild beyond it, and lowering it removes nobody.
    /// </summary>
    public int Capacity { get; set; } = 30;

    /// <summary>The points of each member, which are the same in every event.</summary>
    public Dictionary<Account, int> EventPoints { get; } = [];

    /// <summary>
    /// Returns null for an account without a guild. Create and Join use this to keep an account in
    /// one guild at most; Admit doesn't check it, so a direct caller has to.
    /// </summary>
    public Guild? GuildOf(Account account) => _server.Locked(() => All.Find(guild => guild.Members.ContainsKey(account)));

    /// <summary>Founds a guild for free. Without a leader, a new account becomes the leader.</summary>
    public Guild Found(string name, Account? leader = null) => _server.Locked(() =>
    {
        var guild = new Guild(++_lastId) { Name = name };
        All.Add(guild);
        // The new guild is still empty, so Admit gives this account the role of the leader.
        Admit(leader ?? _server.Portal.AddAccount(), guild);
        return guild;
    });

    /// <summary>Adds a member. The first one becomes the leader.</summary>
    public void Admit(Account account, Guild guild) => _server.Locked(() =>
    {
        // The count is read before the assignment adds the account, so 0 means that this is the
        // first member. Admitting a member again assigns the role anew, as that of an ordinary
        // member.
        guild.Members[account] = guild.Members.Count == 0 ? GuildRole.GUILD_LEADER : GuildRole.GUILD_MEMBER;
        // The farm holds a copy of the membership, which the initial data and the end ranking of
        // events read. It has to change together with Members.
        _server.World.FarmOf(account).GuildId = guild.Id;
        // The account enters both channels before the announcement, so it is already in the
        // channel when its own arrival is announced.
        _server.Chat.Join(guild.Channel, account.Id);
        _server.Chat.Join(guild.MessagesChannel, account.Id);
        Announce(guild.Channel, "PlayerJoinedChatMessage", account);
    });

    /// <param name="kicker">The member who removes the other one, or null if the member leaves voluntarily.</param>
    public void Remove(Account account, Guild guild, Account? kicker = null) => _server.Locked(() =>
    {
        guild.Members.Remove(account);
        _server.World.FarmOf(account).GuildId = 0;
        // The account leaves the channels first, so it is no longer in them when its departure is
        // announced.
        _server.Chat.Leave(guild.Channel, account.Id);
        _server.Chat.Leave(guild.MessagesChannel, account.Id);
        // A guild without members is deleted, and nothing is announced because nobody is left to
        // read it.
        if (guild.Members.Count == 0)
            All.Remove(guild);
        else if (kicker == null)
            Announce(guild.Channel, "PlayerLeftChatMessage", account);
        else
            Announce(guild.Channel, "PlayerKickedChatMessage", account, new() { ["kickingPlayer"] = Player(kicker) });
    });

    public void Contribute(Account account, string eventType, int points) => _server.Locked(() =>
    {
        // An account without an entry starts at 0, so contributions of 30 and 20 give 50. The
        // total is kept per account; the event type appears just in the message.
        EventPoints[account] = EventPoints.GetValueOrDefault(account) + points;
        // The account must be in a guild here, as the message goes to that guild's channel.
        Announce(
            GuildOf(account)!.MessagesChannel, "TeamRankingContributionChatMessage", account,
            new() { ["eventType"] = eventType, ["contributedPoints"] = points });
    });

    private static Answer Refuse(PallmereErrorCode code) => GameServer.Refusal((int)code);

    private static Answer List(IEnumerable<Guild> guilds) => GameServer.Data(new JsonArray([.. guilds.Select(Summary)]));

    private static JsonObject Player(Account account) => new() { ["playerId"] = account.Id, ["name"] = account.Name };

    /// <summary>
    /// Builds a new object on each call. A JSON node can have only one parent, so one summary
    /// couldn't be placed in two sections of an answer.
    /// </summary>
    private static JsonObject Summary(Guild guild) => new()
    {
        ["guildId"] = guild.Id, ["name"] = guild.Name, ["description"] = guild.Description, ["minLevel"] = guild.MinLevel,
        ["isRestricted"] = guild.IsRestricted, ["banner"] = guild.Banner, ["membersCount"] = guild.Members.Count,
        ["loyaltyPoints"] = guild.LoyaltyPoints,
    };

    /// <summary>
    /// Anyone may ask for details. An asker who isn't a member gets the default of GuildRole, which
    /// is sent as 0.
    /// </summary>
    private static Answer Details(Guild guild, Account asker) => GameServer.Data(new JsonObject
    {
        ["guild"] = Summary(guild),
        ["playerRole"] = (int)guild.Members.GetValueOrDefault(asker),
        ["members"] = new JsonArray(
            [.. guild.Members.Select(member => new JsonObject { ["player"] = Player(member.Key), ["playerRole"] = (int)member.Value })]),
    });

    /// <summary>
    /// Expects settings that Objection has accepted, since the name and banner are read as present.
    /// The optional values are reset if they are missing, not kept: settings without a description
    /// clear the existing one.
    /// </summary>
    private static void Apply(JsonNode settings, Guild guild)
    {
        guild.Name = (string)settings["name"]!;
        guild.Description = (string?)settings["description"] ?? "";
        guild.Banner = (string)settings["banner"]!;
        guild.MinLevel = (int?)settings["minLevel"] ?? 0;
        guild.IsRestricted = (bool?)settings["isRestricted"] ?? false;
    }

    private void Map(string name, Func<Farm, JsonNode, Answer> handler) =>
        _server.MapGame($"/pallmere/guilds/{name}", (farm, request) => handler(farm, request.Json));

    /// <summary>
    /// A request without a guildId compares null with each id, which matches nothing, so the
    /// callers answer NOT_FOUND.
    /// </summary>
    private Guild? Find(JsonNode body) => All.Find(guild => guild.Id == (long?)body["guildId"]);

    /// <summary>
    /// Adds the player to the given payload, so a caller must pass an object that it doesn't use
    /// elsewhere.
    /// </summary>
    private void Announce(string channel, string kind, Account about, JsonObject? payload = null)
    {
        (payload ??= [])["player"] = Player(about);
        // Moves the chat's clock forward to the world's time, but never back. With the chat at
        // 5000 ms and the world at 4000 ms, it stays at 5000, so setting the world's clock back
        // can't make a later message look older.
        _server.Chat.Clock = Math.Max(_server.Chat.Clock, new DateTimeOffset(_server.World.Clock()).ToUnixTimeMilliseconds());
        // The payload is a JSON text inside the JSON message, so a reader has to parse twice.
        _server.Chat.Say(
            channel, Chat.ServerUser, new JsonObject { ["className"] = kind, ["payload"] = payload.ToJsonString() }.ToJsonString());
    }

    /// <summary>
    /// Returns the refusal for unacceptable settings, or null if they can be applied. The guild's
    /// own entry is skipped in the search for duplicates, otherwise saving settings with an
    /// unchanged name would be refused as taken. Names count as equal only if their case matches
    /// too.
    /// </summary>
    private Answer? Objection(JsonNode settings, Guild? own) => (string?)settings["name"] switch
    {
        var name when name == null || name.Contains(Forbidden) => Refuse(GUILD_NAME_INVALID),
        var name when All.Exists(other => other != own && other.Name == name) => Refuse(GUILD_NAME_TAKEN),
        _ => ((string?)settings["description"])?.Contains(Forbidden) == true ? Refuse(GUILD_DESCRIPTION_INVALID) : null,
    };

    private Answer Create(Farm farm, JsonNode settings)
    {
        if (GuildOf(farm.Account) != null)
            return Refuse(NOT_ALLOWED);
        if (Objection(settings, own: null) is { } objection)
            return objection;

        // The price is paid after the last check, so a refused request costs nothing. The executed
        // action is returned with the answer.
        var payment = farm.Run(new CreateGuildAction());
        // Found requires a name, so the guild starts with an empty one, and Apply sets the real
        // one before the summary is built.
        var guild = Found("", farm.Account);
        Apply(settings, guild);
        return GameServer.Data(Summary(guild), payment);
    }

    private Answer ChangeSettings(Farm farm, JsonNode settings)
    {
        if (GuildOf(farm.Account) is not { } guild)
            return Refuse(NOT_FOUND);
        // Only the ordinary role is refused; the other roles may change settings.
        if (guild.Members[farm.Account] == GuildRole.GUILD_MEMBER)
            return Refuse(INSUFFICIENT_ROLE_PERMISSIONS);
        if (Objection(settings, guild) is { } objection)
            return objection;

        Apply(settings, guild);
        var news = Summary(guild);
        // The pushed message carries this value under a second name. The answer below uses a new
        // summary, so the extra field stays out of it.
        news["restricted"] = guild.IsRestricted;
        foreach (var member in guild.Members.Keys)
            _server.Push(member, "GuildSettingsChangedMessage", news.ToJsonString());
        return GameServer.Data(Summary(guild));
    }

    /// <summary>
    /// Manage has checked both members before this runs, so the assignment replaces an existing
    /// role and can't add a member.
    /// </summary>
    private Answer ChangeRole(Farm farm, JsonNode body) =>
        Manage(farm.Account, body, (guild, member) => guild.Members[member] = (GuildRole)(int)body["targetRole"]!);

    /// <summary>
    /// Passing the manager as the kicker makes Remove announce a kick and not a voluntary
    /// departure.
    /// </summary>
    private Answer Kick(Farm farm, JsonNode body) => Manage(farm.Account, body, (guild, member) => Remove(member, guild, farm.Account));

    /// <summary>
    /// Shared frame of the actions by which one member changes another: it finds both in the
    /// manager's guild, compares their roles, applies the change and answers with the resulting
    /// details.
    /// </summary>
    private Answer Manage(Account manager, JsonNode body, Action<Guild, Account> change)
    {
        if (GuildOf(manager) is not { } guild
            || guild.Members.Keys.FirstOrDefault(one => one.Id == (int?)body["targetPlayerId"]) is not { } member)
        {
            return Refuse(NOT_FOUND);
        }

        // A lower number is a higher rank, and the manager's must be strictly lower. A role of
        // value 1 may act on value 2, but not on another 1, which also stops managers from acting
        // on themselves.
        if (guild.Members[manager] >= guild.Members[member])
            return Refuse(INSUFFICIENT_ROLE_PERMISSIONS);

        change(guild, member);
        return Details(guild, manager);
    }

    private Answer Join(Farm farm, Guild guild)
    {
        if (GuildOf(farm.Account) != null)
            return Refuse(NOT_ALLOWED);
        // Uses >= and not ==, because Admit or a lowered Capacity can leave a guild above the
        // limit.
        if (guild.Members.Count >= Capacity)
            return Refuse(GUILD_ALREADY_FULL);
        // Reaching the minimum level exactly is enough.
        if (((IZonePlayerInfo)farm.Zone).LevelXp.Level < guild.MinLevel)
            return Refuse(GUILD_MIN_LEVEL_RESTRICTED);

        Admit(farm.Account, guild);
        return Details(guild, farm.Account);
    }

    private Answer Leave(Account account, Guild guild)
    {
        Remove(account, guild);
        return Answer.Ok(new JsonObject());
    }

    private Answer Ranking(Guild? own)
    {
        // The sort is stable, so guilds with equal points stay in the order in which they were
        // founded.
        var ranked = All.OrderByDescending(static guild => guild.LoyaltyPoints).ToList();
        // The place counts from 0 and is -1 without a guild. The player's section has to test own
        // as well, because the distance from -1 to the first guild is 1 and would let it in.
        var place = own == null ? -1 : ranked.IndexOf(own);
        return GameServer.Data(new JsonObject
        {
            ["topSection"] = Section(rank => rank < TopSectionSize),
            ["playerSection"] = Section(rank => own != null && Math.Abs(rank - place) <= 1),
        });

        // Turns places that count from 0 into ranks that count from 1. With five guilds and the
        // player's at place 3, the top section has ranks 1 to 3 and the player's section ranks 3
        // to 5, so a guild can appear in both.
        JsonArray Section(Func<int, bool> holds) =>
            new([.. ranked.Index().Where(entry => holds(entry.Index))
                .Select(entry => new JsonObject { ["rank"] = entry.Index + 1, ["guild"] = Summary(entry.Item) })]);
    }

    /// <summary>
    /// The asker is the only entry, with 0 points if nothing was contributed.
    /// </summary>
    private Answer RankingWithoutRivals(Account account) => GameServer.Data(new JsonObject
    {
        ["rankedPlayers"] = new JsonArray(
            new JsonObject { ["points"] = EventPoints.GetValueOrDefault(account), ["player"] = Player(account) }),
    });

    private Answer TeamRanking()
    {
        // Adds up the points of the current members, so a player's points move along to a new
        // guild. Members without an entry count as 0.
        var rows = All.Select(guild => (Guild: guild, Points: guild.Members.Keys.Sum(EventPoints.GetValueOrDefault)))
            .OrderByDescending(static row => row.Points)
            .Select(static row => new JsonObject { ["points"] = row.Points, ["guildInfo"] = Summary(row.Guild) });
        return GameServer.Data(new JsonObject { ["rankedGuilds"] = new JsonArray([.. rows]) });
    }

    /// <summary>Returns the contributions. The points of former members are listed for player -1.</summary>
    private Answer Contributions(Guild? guild)
    {
        // Splits the accounts with points into members and all others, including players of other
        // guilds. Without a guild, everybody falls into the second group. Members who have no
        // entry in EventPoints get no row.
        var isMember = EventPoints.ToLookup(earned => guild?.Members.ContainsKey(earned.Key) == true);
        var rows = isMember[true].OrderByDescending(static earned => earned.Value)
            .Select(earned => new JsonObject { ["points"] = earned.Value, ["player"] = Player(earned.Key) })
            .Append(new JsonObject { ["points"] = isMember[false].Sum(static earned => earned.Value),
                ["player"] = new JsonObject { ["playerId"] = -1 } });
        return GameServer.Data(new JsonObject { ["rankedPlayers"] = new JsonArray([.. rows]) });
    }
}
