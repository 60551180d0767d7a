namespace Pallmere.Game.MergeBoard;

internal static class Headline
{
    /// <summary>Returns the headline. The game's own design contains the key of a text, while a server can send the text itself.</summary>
    public static string Of(string headlineText) => Loca.HasKey(headlineText) ? Loca.GetText(headlineText) : headlineText;
}
