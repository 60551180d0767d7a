namespace Pallmere.Game.MergeBoard;

/// <summary>The rows of the sticker album.</summary>
public sealed class MergeAlbum
{
    public required IReadOnlyList<IReadOnlyList<Row>> Tabs { get; init; }

    /// <param name="Name">The localisation key of the row's title.</param>
    /// <param name="FirstItem">The first item of the row's chain.</param>
    public readonly record struct Row(string Name, Key FirstItem);
}
