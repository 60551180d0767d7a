/*
 * Shows a popup menu beside a row of a list, with entries that depend on what the row stands for.
 * The ShowFor methods choose the target of the report and the optional actions, and Show stores
 * the actions, hides the entries without one and places the panel. The click handlers are attached
 * once, in OnCreated, and look up the action at the moment of the press, so one menu can serve
 * many rows in turn. A click, scroll, drag or the back key hides it.
 */
namespace Pallmere.Game.Social;

/// <summary>
/// Lists the actions for a player, a guild or a message. It covers its whole screen, so that a press beside the menu closes it.
/// </summary>
public sealed class ContextMenuView : Component, IClickHandler, IScrollHandler, IDragHandler, IBackKeyHandler
{
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    [UiRef] public Rectangle Panel = null!;
    [UiRef] public Button KickButton = null!;
    [UiRef] public Button PromoteButton = null!;
    [UiRef] public Button DemoteButton = null!;
    [UiRef] public Button CopyButton = null!;
    [UiRef] public Button ReportButton = null!;

    /// <summary>
    /// The action of each button for the row shown last. Show writes all five keys each time, so no
    /// action of an earlier row stays behind; null means that the entry is hidden.
    /// </summary>
    private readonly Dictionary<Button, Action?> _entries = [];

    public void ShowForPlayer(int playerId, Rectangle row) => Show(row, new AffrontPlayerData(playerId));

    public void ShowForGuild(long guildId, Rectangle row) => Show(row, new AffrontGuildData(guildId));

    /// <summary>
    /// On WebGL the copy action is null, so that entry is hidden there.
    /// </summary>
    public void ShowForMessage(string messageUuid, string text, Rectangle row) =>
        Show(row, new AffrontChatMessageData(messageUuid), copy: ApplicationHelper.IsWebGL() ? null : () => Copy(text));

    /// <summary>Opens the menu. Entries without an action are hidden.</summary>
    public void ShowForMember(int playerId, Rectangle row, Action kick, Action? promote, Action? demote) =>
        Show(row, new AffrontPlayerData(playerId), kick, promote, demote);

    public void Hide() => SceneObject.ActiveSelf = false;

    public void OnBackKey() => Hide();

    public void OnPointerClick(PointerData pointer) => Hide();

    public void OnScroll(PointerData pointer) => Hide();

    public void OnDrag(PointerData pointer) => Hide();

    protected override void OnCreated()
    {
        foreach (var button in new[] { KickButton, PromoteButton, DemoteButton, CopyButton, ReportButton })
        {
            button.Clicked.Add(() =>
            {
                // The menu goes away before the action runs, so it doesn't stay open over what the
                // action shows, such as the report view.
                Hide();
                _entries[button]?.Invoke();
            });
        }
    }

    /// <summary>
    /// The report entry gets an action for every target, so the menu has at least one entry. For a
    /// member with promote but without demote, it shows kick, promote and report.
    /// </summary>
    private void Show(
        Rectangle row, IUiData reported, Action? kick = null, Action? promote = null, Action? demote = null, Action? copy = null)
    {
        SceneObject.ActiveSelf = true;
        _entries[KickButton] = kick;
        _entries[PromoteButton] = promote;
        _entries[DemoteButton] = demote;
        _entries[CopyButton] = copy;
        _entries[ReportButton] = () => UiService.OpenUi(AffrontView.ViewType, reported);
        foreach (var (button, action) in _entries)
            button.SceneObject.ActiveSelf = action != null;
        PlaceAt(row);
    }

    /// <summary>Places the menu so that it opens towards the middle of the screen, where there is enough space.</summary>
    private void PlaceAt(Rectangle row)
    {
        var area = (Rectangle)Transform;
        // The row may belong to another canvas, so its centre goes through world and pixel
        // coordinates into those of this menu, and is then counted from the centre of the area.
        var pixel = row.SceneObject.GetInParents<UiCanvas>().ToPixel(row.ToWorldPoint(new Vector3(row.Rect.Center, 0)));
        var place = area.ToElement(pixel) - area.Rect.Center;
        // A row 300 above the centre gives pivot 1, so the panel's top edge is at the row and it
        // hangs down. A row 200 below gives pivot 0, and the panel grows upwards, as it does at
        // exactly 0.
        Panel.Pivot = new Vector2(0.5f, place.Y > 0 ? 1 : 0);
        Panel.AnchoredPosition = place;
    }

    private void Copy(string text)
    {
        Clipboard.Text = text;
        MessageHub.Publish(
            new ShowNotificationTextEvent(Loca.GetText(LocaKeys.Guild.Chat.infoMessage.textMessageCopied), SpawnPositions.Center));
    }
}
