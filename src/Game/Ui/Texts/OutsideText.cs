using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.Ui;

/// <summary>
/// Cuts texts of other players, who can send more than the input fields take. Laying out a very long text would stop the game.
/// </summary>
public static class OutsideText
{
    private const int LongestName = 100;
    private const int LongestText = 2000;

    [return: NotNullIfNotNull(nameof(name))]
    public static string? CutName(string? name) => StringUtils.Truncate(name, LongestName);

    [return: NotNullIfNotNull(nameof(text))]
    public static string? Cut(string? text) => StringUtils.Truncate(text, LongestText);
}
