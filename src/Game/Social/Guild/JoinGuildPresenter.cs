/*
 * Switches between two panels, the suggestions and the search, of which one is active at a time.
 * Opening the screen returns to the suggestions and requests them anew. In the search,
 * ValidatedInput enables the button by the length of the text, SendSearchRequest sends the text,
 * and RowsOf turns the answer into rows whose callbacks open the context menu or the guild's
 * overview. Founding a guild is left to the settings screen.
 */
namespace Pallmere.Game.Social;

/// <summary>
/// The screen for players without a guild. It shows the server's suggestions, searches guilds by name, and lets the player found one.
/// </summary>
public sealed class JoinGuildPresenter : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public SceneObject JoinGuildView = null!;
    [UiRef] public GuildListView SuggestedGuilds = null!;
    [UiRef] public Button SearchGuildButton = null!;
    [UiRef] public Button CreateGuildButton = null!;
    [UiRef] public SceneObject SearchGuildView = null!;
    [UiRef] public GuildListView SearchResults = null!;
    [UiRef] public InputField SearchInputField = null!;
    [UiRef] public RequestButtonWidget SearchButton = null!;
    [UiRef] public Button BackButton = null!;
    [UiRef] public ContextMenuView ContextMenu = null!;

    private IGuildInfo Guild => InfoService.Server.GuildInfo;

    private ZoneGuildConfig Config => InfoService.GameDesign.GuildConfig;

    protected override void OnLoaded()
    {
        SearchGuildButton.Clicked.Add(OnSwitchToSearchGuildScreen);
        CreateGuildButton.Clicked.Add(OnSwitchToCreateGuildScreen);
        BackButton.Clicked.Add(() => ShowPanel(isSearch: false));
        SearchInputField.Changed.Add(ValidatedInput);
        SearchInputField.Submitted.Add(_ => SearchButton.Press());
        SearchButton.OnButtonClickedEvent += SendSearchRequest;
        SearchButton.Button.Refused.Add(SearchInputField.Select);
        // This puts the list into its empty state before the first search. ValidatedInput replaces
        // the text with a hint while the input is too short.
        SearchResults.Show([], whenEmpty: "ui.guild.noResults");
    }

    protected override void OnOpeningView()
    {
        ShowPanel(isSearch: false);
        SuggestedGuilds.InitAsLoading();
        // After a failure the guilds are null, RowsOf passes the null on, and the list shows the
        // text for a refusal instead of the one for no suggestions.
        Guild.GetSuggestedGuildsInfo().WhenOver(this, guilds => SuggestedGuilds.Show(RowsOf(guilds), whenEmpty: "ui.guild.noSuggestions"));
    }

    private void ShowPanel(bool isSearch)
    {
        JoinGuildView.ActiveSelf = !isSearch;
        SearchGuildView.ActiveSelf = isSearch;
        // The menu may belong to a row of the panel that is being left.
        ContextMenu.Hide();
    }

    private void OnSwitchToSearchGuildScreen()
    {
        MessageHub.Publish(new GuildSearchTeamButtonClicked());
        ShowPanel(isSearch: true);
        // The field may still hold an earlier text, so the button and the hint are brought in line
        // with it before anything is typed.
        ValidatedInput(SearchInputField.Text);
        SearchInputField.Select();
    }

    private void OnSwitchToCreateGuildScreen()
    {
        MessageHub.Publish(new GuildCreateButtonClicked());
        MessageHub.Publish(GuildScreens.Settings(new GuildMainPanelViewData()));
    }

    private void ValidatedInput(string text)
    {
        // Both limits are inclusive: with 3 and 20, for example, texts of 3 and of 20 characters
        // can be sent, but not 2 or 21. Only a text that is too short gets the hint.
        SearchButton.ActivateButton(text.Length >= Config.MinNameLength && text.Length <= Config.MaxNameLength);
        if (text.Length < Config.MinNameLength)
            SearchResults.Placeholder.Text = Loca.GetText("ui.guild.searchHint", [$"{Config.MinNameLength}"]);
    }

    private void SendSearchRequest()
    {
        SearchResults.InitAsLoading(keepsRows: true);
        Guild.GetGuildsContainingName(SearchInputField.Text).WhenOver(this, guilds =>
        {
            SearchResults.Show(RowsOf(guilds), whenEmpty: "ui.guild.noResults");
            SearchButton.ActivateButton(true);
            // The player may have changed the text while waiting, so the length is checked after
            // the button has been activated. It must also follow Show, which overwrites the hint.
            ValidatedInput(SearchInputField.Text);
        });
    }

    private IEnumerable<GuildRow>? RowsOf(List<GuildInfo>? guilds) => guilds?.Select(guild => new GuildRow(guild.Name)
    {
        Banner = GuildBannerIdViewData.ParseOrDefault(guild.Banner),
        Detail = Loca.GetText("ui.guild.memberCount", [InfoService.MembersOf(guild.MembersCount)]),
        IsOwn = guild.GuildId == Guild.GuildId,
        OnClick = row => ContextMenu.ShowForGuild(guild.GuildId, row),
        OnView = () => MessageHub.Publish(GuildScreens.Overview(guild.GuildId)),
    });
}
