using System.Text.RegularExpressions;

namespace Pallmere.Backend.Campaigns;

public static partial class PlaceHolderFinder
{
    [GeneratedRegex(@"\{(.+?)\}")]
    private static partial Regex PlaceHolder { get; }

    /// <summary>Replaces each name between braces by the result of the function.</summary>
    public static string ReplaceAllPlaceHoldersInText(string text, Func<string, string> valueOf) =>
        PlaceHolder.Replace(text, match => valueOf(match.Value.Replace("{", "").Replace("}", "")));
}
