/*
 * Builds a scrollable list out of pooled headings and rows. Show returns the previous lines to
 * their pools, reads the player's own rank and lets ShowPlayers or ShowTeams add new lines through
 * AddSections, which walks the sections and calls back for each rank. Lines are appended, so the
 * order of the calls is the order on screen. In the global and guild rankings, an own entry
 * outside the bracket can get an extra row under a divider. _ownRow connects the filling with
 * ScrollToPlayer, which scrolls to that row later.
 */
using Game.Utils;

namespace Pallmere.Game.Events;

/// <summary>Shows one ranking as a list of sections, each with its rewards and its rows.</summary>
public sealed class RankingListView : Component
{
    private const float ScrollDelay = 0.1f;
    private const float OwnRowSwelling = 0.04f;

    [Install] public IInfoService InfoService = null!;
    [Install] public INetworkService NetworkService = null!;
    [UiRef] public ScrollView ScrollRect = null!;
    [UiRef] public Template RankingSectionPrefab = null!;
    [UiRef] public Template RankingOutrankedDivider = null!;
    [UiRef] public Template RankingItemPrefab = null!;
    [UiRef] public Button ButtonRankingTop = null!;
    [UiRef] public Button ButtonRankingOwn = null!;
    [UiRef] public ContextMenuView ContextMenu = null!;

    /// <summary>The type whose icon is shown beside the points.</summary>
    public Key ProgressKey;
    /// <summary>
    /// The default key means that rows of guilds use ProgressKey as well.
    /// </summary>
    public Key TeamRankingProgressKey;

    /// <summary>The names of the icons, one for each section.</summary>
    public string RankImages = "";

    /// <summary>The icons of the global ranking. Without them its rows show a reward, and those of guilds show nothing.</summary>
    public string GlobalRankImages = "";
    public string TeamRankImages = "";

    /// <summary>
    /// Kept in the order on screen. As long as the sections follow each other from rank 0, the
    /// index of a listed row is its rank, which lets _ownRow serve as both.
    /// </summary>
    private readonly List<PlayerRankingItemView> _spawnedItems = [];
    private readonly List<RankingSectionView> _spawnedHeaders = [];
    /// <summary>
    /// Made when an outranked row is first needed, then hidden and reused instead of being pooled.
    /// </summary>
    private SceneObject? _divider;
    /// <summary>
    /// The own rank, counted from 0, until AddOutranked replaces it with the index of the extra
    /// row. A negative number means that there is no row to scroll to.
    /// </summary>
    private int _ownRow = -1;

    public IReadOnlyList<PlayerRankingItemView> Rows => _spawnedItems;

    /// <summary>
    /// Judged by the headings, so a list with nothing but the player's outranked row still counts
    /// as empty.
    /// </summary>
    public bool IsEmpty => _spawnedHeaders.Count == 0;

    /// <summary>
    /// Created on first use, because a field initializer can't call the instance method Make.
    /// </summary>
    private SimplePool<PlayerRankingItemView> ItemsPool => field ??= new(() => Make(RankingItemPrefab).Get<PlayerRankingItemView>()!);

    private SimplePool<RankingSectionView> SectionPool => field ??= new(() => Make(RankingSectionPrefab).Get<RankingSectionView>()!);

    private IServerInfo Server => InfoService.Server;

    public void Show(RankingSource source, EventRankingType type)
    {
        DespawnAll();
        // Must be read before the rows are added, because ShowPlayers and ShowTeams use it to
        // decide on the outranked row and may then replace it.
        _ownRow = source.Model.GetOwnRank(type);
        if (type == EventRankingType.Team)
            ShowTeams(source);
        else
            ShowPlayers(source, type);
        LayoutQueue.RebuildNow(ScrollRect.Content);
    }

    public void DespawnAll()
    {
        foreach (var row in _spawnedItems)
        {
            // OnDespawn also removes the click handler. LetReport only ever sets one, so without
            // this a reused row could open the menu for its former player.
            ItemsPool.Despawn(row);
            row.OnDespawn();
        }

        foreach (var header in _spawnedHeaders)
        {
            SectionPool.Despawn(header);
            header.SceneObject.ActiveSelf = false;
        }

        _spawnedItems.Clear();
        _spawnedHeaders.Clear();
        _divider?.ActiveSelf = false;
    }

    public void ShowNavigationButtons(bool top, bool own)
    {
        ButtonRankingTop.SceneObject.ActiveSelf = top;
        ButtonRankingOwn.SceneObject.ActiveSelf = own;
    }

    public void ScrollToPlayer()
    {
        // A routine needs a running component. Otherwise the list stays where it is, and only the
        // menu is closed.
        if (IsRunning)
            StartRoutine(ScrollAfterDelay());
        HideContextMenu();
    }

    public void HideContextMenu() => ContextMenu.Hide();

    protected override void OnCreated()
    {
        ButtonRankingTop.Clicked.Add(ScrollToTop);
        ButtonRankingOwn.Clicked.Add(ScrollToPlayer);
        ScrollRect.Scrolled.Add(_ => HideContextMenu());
    }

    /// <summary>
    /// Names are separated by spaces, so a name can't contain one. Repeated spaces don't produce
    /// empty names that would shift the later sections.
    /// </summary>
    private static string[] Names(string icons) => icons.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// A line from the pool still has its old position among its siblings, so it is moved to the
    /// end each time it is used.
    /// </summary>
    private static void ShowLast(SceneObject line)
    {
        line.SiblingIndex = int.MaxValue;
        line.ActiveSelf = true;
    }

    private SceneObject Make(Template template) => template.Instantiate(ScrollRect.Content.SceneObject);

    private void ShowPlayers(RankingSource source, EventRankingType type)
    {
        var rows = source.Model.GetRankingInfo(type);
        AddSections(source, type, rows.Count, (rank, section) =>
        {
            var (points, player) = rows[rank];
            var isOwn = player.PlayerId == Server.PlayerInfo.PlayerId;
            var row = AddRow(rank + 1, player.Name, points, isOwn, ProgressKey);
            UpdateRankImage(row, source, type, section);
            LetReport(row, isOwn, menu => menu.ShowForPlayer(player.PlayerId, (Rectangle)row.Transform));
        });

        // With a bracket of 50, ranks 0 to 49 are listed, while 50 and any negative rank are not.
        var isListed = _ownRow >= 0 && _ownRow < source.GetRankingBracketSize(type);
        if (type == EventRankingType.Global && source.IsParticipatingOnRanking(type) && !isListed)
            AddOutranked(InfoService.Player.Customization.CharacterName, source.GetRankingPointsForOutrankedPlayer(), ProgressKey);
    }

    private void ShowTeams(RankingSource source)
    {
        var rows = source.Model.GetTeamRankingInfo();
        var own = Server.GuildInfo;
        var progressKey = TeamRankingProgressKey == default ? ProgressKey : TeamRankingProgressKey;
        AddSections(source, EventRankingType.Team, rows.Count, (rank, section) =>
        {
            var (points, guild) = rows[rank];
            var isOwn = guild.GuildId == own.GuildId;
            var row = AddRow(rank + 1, guild.Name, points, isOwn, progressKey);
            UpdateRankImage(row, source, EventRankingType.Team, section);
            // UpdateView has hidden the banner, so a guild without one simply keeps it hidden.
            if (!string.IsNullOrEmpty(guild.Banner))
                row.ShowGuildBanner(guild.Banner);
            LetReport(row, isOwn, menu => menu.ShowForGuild(guild.GuildId, (Rectangle)row.Transform));
        });

        // Unlike for players, a negative rank adds no row here: with a bracket of 50, rank 50 gets
        // one and -1 doesn't.
        if (own.IsInGuild() && _ownRow >= source.GetRankingBracketSize(EventRankingType.Team))
        {
            AddOutranked(own.CurrentGuildInfo.Name, source.Model.GetOwnTeamRankingPoints(), progressKey)
                .ShowGuildBanner(own.CurrentGuildInfo.Banner);
        }
    }

    /// <summary>
    /// Adds headings only as far as there are rows. With 5 rows, a bracket of 10 and sections of 1,
    /// 2 and 7 places, remaining goes 5, 4, 2, -5: all three sections get a heading, and the last
    /// one gets only ranks 3 and 4. Each section must have a positive PlayerAmount, since nothing
    /// else ends the loop.
    /// </summary>
    private void AddSections(RankingSource source, EventRankingType type, int rowCount, Action<int, int> addRow)
    {
        var remaining = Math.Min(rowCount, source.GetRankingBracketSize(type));
        for (var index = 0; remaining > 0; index++)
        {
            var section = source.GetRankingSectionInfo(index, type);
            var header = SectionPool.Spawn();
            _spawnedHeaders.Add(header);
            ShowLast(header.SceneObject);
            header.RankingSectionNameText.Key = source.GetRankingSectionLocaKey(type, section.SectionIndex);
            header.Rewards.Show(section.Rewards ?? []);
            // The second limit matters for a section that is only partly filled, where addRow
            // would otherwise read past the end of the rows.
            for (var rank = section.StartRank; rank < Math.Min(section.StartRank + section.PlayerAmount, rowCount); rank++)
                addRow(rank, section.SectionIndex);
            remaining -= section.PlayerAmount;
        }
    }

    private PlayerRankingItemView AddRow(int rank, string? name, int points, bool isOwn, Key progressKey)
    {
        var row = ItemsPool.Spawn();
        _spawnedItems.Add(row);
        ShowLast(row.SceneObject);
        // UpdateView hides the rank image, the reward image and the banner, so callers may set
        // those only on the row that this method returns.
        row.UpdateView(rank, name, points, isOwn, progressKey);
        return row;
    }

    /// <summary>
    /// Passes -1 so that no rank is shown. The divider is moved to the end first, which puts it
    /// between the listed rows and this one.
    /// </summary>
    private PlayerRankingItemView AddOutranked(string? name, int points, Key progressKey)
    {
        ShowLast(_divider ??= Make(RankingOutrankedDivider));
        // Taken before AddRow appends, so the count is the index of the new row. After 50 listed
        // rows it is 50, whatever the real rank is.
        _ownRow = _spawnedItems.Count;
        return AddRow(-1, name, points, isOwn: true, progressKey);
    }

    private void UpdateRankImage(PlayerRankingItemView row, RankingSource source, EventRankingType type, int section)
    {
        // The daily ranking has no icons of its own and takes the last case.
        var images = type switch
        {
            EventRankingType.Normal => RankImages,
            EventRankingType.Global => GlobalRankImages,
            EventRankingType.Team => TeamRankImages,
            _ => "",
        };
        // In this case, the index of the section is used as the rank.
        if (type == EventRankingType.Global && images == "" && source.GetRankingRewards(section, type) is [var reward, ..])
            row.UpdateRewardAsRankImage(reward.ZoneType);
        else
            row.UpdateRankImage(section, Names(images));
    }

    /// <summary>Opens the menu for reporting a player. It isn't available without a server, because nobody would read the report.</summary>
    private void LetReport(PlayerRankingItemView row, bool isOwn, Action<ContextMenuView> show)
    {
        if (!isOwn && !NetworkService.PermanentlyOffline)
            row.OnClick = () => show(ContextMenu);
    }

    private void ScrollToTop()
    {
        // Stopped first, because remaining momentum would carry the list away from the top again.
        ScrollRect.StopMovement();
        ScrollRect.Offset = default;
        HideContextMenu();
    }

    private IEnumerator ScrollAfterDelay()
    {
        yield return new WaitForSeconds(ScrollDelay);
        // Checked after the wait, because the list may have been cleared or filled anew meanwhile.
        // DespawnAll leaves _ownRow as it is, but with no rows left this check fails.
        if (_ownRow < 0 || _ownRow >= _spawnedItems.Count)
            yield break;
        var row = (Rectangle)_spawnedItems[_ownRow].Transform;
        ScrollRect.ScrollTo(row);
        // The row swells, because it may have been visible already.
        UiHelperUtils.PunchScaleFeedback(row, OwnRowSwelling);
    }
}
