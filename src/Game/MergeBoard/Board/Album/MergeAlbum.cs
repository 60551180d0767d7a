namespace Pallmere.Game.MergeBoard;

/// <summary>The rows of the sticker album.</summary>
public sealed class MergeAlbum
{
    public required IReadOnlyList<IReadOnlyList<Row>> Tabs { get; init; }

    /// <param name="Name">The key of its title.</param>
    /// <param name="FirstItem">Its chain begins here.</param>
    public readonly record struct Row(string Name, Key FirstItem);
}
