using System.Globalization;
using System.Text.RegularExpressions;

namespace Pallmere.Game.Story;

public enum DialogueCommandType
{
    Pause = 0,
    TextSpeedChange = 1,
    AnimStart = 2,
    AnimEnd = 3,
}

public enum TextAnimationType
{
    None = 0,
    Shake = 1,
    Wave = 2,
}

/// <param name="Position">The index of the visible letter before which the command is carried out.</param>
/// <param name="FloatValue">The duration of a pause in seconds, or the speed in letters per second.</param>
public readonly record struct DialogueCommand(
    int Position, DialogueCommandType Type, float FloatValue = 0, TextAnimationType TextAnimValue = TextAnimationType.None);

/// <summary>
/// Reads the tags of a text that is typed letter by letter: &lt;p:short&gt; pauses, &lt;sp:20&gt; sets the speed, and letters between
/// &lt;anim:wave&gt; and &lt;/anim&gt; move. Tags of the label itself stay in the text.
/// </summary>
public static partial class DialogueUtility
{
    private const float FallbackSpeed = 150;

    private static readonly Dictionary<string, float> Pauses =
        new() { ["tiny"] = 0.1f, ["short"] = 0.25f, ["normal"] = 0.666f, ["long"] = 1, ["read"] = 2 };

    [GeneratedRegex("<p:(?<value>[^>]*)>")]
    private static partial Regex PauseTag { get; }

    [GeneratedRegex("<sp:(?<value>[^>]*)>")]
    private static partial Regex SpeedTag { get; }

    [GeneratedRegex("<anim:(?<value>[^>]*)>")]
    private static partial Regex AnimStartTag { get; }

    [GeneratedRegex("</anim>")]
    private static partial Regex AnimEndTag { get; }

    /// <returns>The commands, sorted by type: pauses, speeds, and then the beginnings and ends of animations.</returns>
    public static List<DialogueCommand> ProcessInputString(string message, out string processedMessage)
    {
        var commands = new List<DialogueCommand>();
        Take(PauseTag, static (at, name) => new(at, DialogueCommandType.Pause, Pauses.GetValueOrDefault(name)));
        Take(SpeedTag, static (at, speed) => new(
            at, DialogueCommandType.TextSpeedChange, float.TryParse(speed, CultureInfo.InvariantCulture, out var read)
                ? read
                : FallbackSpeed));
        Take(AnimStartTag, static (at, name) => new(at, DialogueCommandType.AnimStart, TextAnimValue: GetTextAnimationType(name)));
        Take(AnimEndTag, static (at, _) => new(at, DialogueCommandType.AnimEnd));
        processedMessage = message;
        return commands;

        void Take(Regex tag, Func<int, string, DialogueCommand> read)
        {
            foreach (Match match in tag.Matches(message))
                commands.Add(read(VisibleCharactersUpToIndex(message, match.Index), match.Groups["value"].Value));
            message = tag.Replace(message, "");
        }
    }

    /// <summary>Returns the number of visible letters. A picture in the text counts as one letter.</summary>
    public static int VisibleCharactersUpToIndex(string message, int index)
    {
        var count = 0;
        var isInTag = false;
        for (var i = 0; i < index; i++)
        {
            if (message[i] is '<' or '>')
                isInTag = message[i] == '<';
            else if (!isInTag || i + 6 < index && message.AsSpan(i).StartsWith("sprite"))
                count++;
        }

        return count;
    }

    public static TextAnimationType GetTextAnimationType(string name)
    {
        if (Enum.TryParse<TextAnimationType>(name, ignoreCase: true, out var type) && Enum.IsDefined(type))
            return type;
        PallmereCoreLogger.Error($"Invalid Text Animation Type: {name}");
        return TextAnimationType.None;
    }
}
