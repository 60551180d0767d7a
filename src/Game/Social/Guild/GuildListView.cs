namespace Pallmere.Game.Social;

/// <summary>
/// Lists guilds or members. It shows a spinner while they are loading, and a text if there are none or the server refuses.
/// </summary>
public sealed class GuildListView : Component
{
    [UiRef] public ScrollView ScrollRect = null!;
    [UiRef] public UiPooledItemsHandler Pool = null!;
    [UiRef] public SceneObject SecondHeading = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;
    [UiRef] public Label Placeholder = null!;

    public IEnumerable<GuildRowView> Rows => Pool.SpawnedItems.Cast<GuildRowView>();

    public bool IsLoading => LoadingSpinner.ActiveSelf;

    /// <param name="keepsRows">Whether the current rows stay visible while new ones are loading.</param>
    public void InitAsLoading(bool keepsRows = false)
    {
        if (!keepsRows)
            Clear();
        LoadingSpinner.ActiveSelf = true;
        Placeholder.SceneObject.ActiveSelf = false;
    }

    /// <summary>Shows the rows, and scrolls to the player's own row if there is one.</summary>
    /// <param name="rows">The rows, or null if the server has refused to send them.</param>
    /// <param name="whenEmpty">The key of the text that is shown without rows.</param>
    /// <param name="secondSection">Further rows, which follow below a heading.</param>
    public void Show(
        IEnumerable<GuildRow>? rows, string whenEmpty, IReadOnlyList<GuildRow>? secondSection = null, bool showsHeading = false)
    {
        Clear();
        Add(rows ?? []);
        SecondHeading.SiblingIndex = int.MaxValue;
        SecondHeading.ActiveSelf = showsHeading && secondSection is [_, ..];
        Add(secondSection ?? []);
        LoadingSpinner.ActiveSelf = false;
        Placeholder.SceneObject.ActiveSelf = !Rows.Any();
        Placeholder.Text = Loca.GetText(rows == null ? "ui.guild.refused" : whenEmpty);
        ScrollRect.Offset = default;
        if (IsRunning)
            StartRoutine(ScrollToPlayer());
    }

    private void Clear()
    {
        Pool.DespawnAll();
        SecondHeading.ActiveSelf = false;
    }

    private void Add(IEnumerable<GuildRow> section)
    {
        foreach (var row in section)
            Pool.Spawn<GuildRowView>().Init(row);
    }

    private IEnumerator ScrollToPlayer()
    {
        // The rows only have their positions after this frame's layout.
        yield return null;
        yield return null;
        if (Rows.FirstOrDefault(static row => row.Data.IsOwn) is { } own)
            ScrollRect.ScrollTo((Rectangle)own.Transform);
    }
}
