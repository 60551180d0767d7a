/*
 * Turns the XML elements of an animator into states and transitions. ReadStates sorts the child
 * elements by whether they have "to", and ReadTransition uses ReadState for a transition with a
 * time of its own. ReadState reads the time first, collects tracks from the element and its parts
 * with AddTracks, and only then decides whether the state is a pose or a movement. Numbers, eases
 * and curves are read inside the guard given to the constructor, which also gets the attribute as
 * the position.
 */
using System.Xml;
using System.Xml.Linq;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>
/// Reads the states of an animator. A number is a pose that the element reaches within the state's time; keys such as "0:1 0.5:1.1 1:1" are
/// a movement over that time.
/// </summary>
internal sealed class AnimatorReader(Action<IXmlLineInfo, Action> guard)
{
    /// <summary>
    /// Attributes of a state's own element that are not movements. AddTracks takes other names
    /// there for animated values, so a new setting has to be listed here too.
    /// </summary>
    private static readonly string[] Words =
        ["name", "tag", "if", "on", "time", "ease", "loop", "playOut", "event", "from", "to", "immediate", "reversed", "crossFade"];

    private static readonly Dictionary<string, AnimatedValue> Values = new(StringComparer.Ordinal)
    {
        ["x"] = AnimatedValue.X,
        ["y"] = AnimatedValue.Y,
        ["turn"] = AnimatedValue.TurnZ,
        ["scale"] = AnimatedValue.Scale,
        ["alpha"] = AnimatedValue.Alpha,
    };

    /// <summary>Reads states that code sets by name. A state with "from" and "to" is the transition between two others.</summary>
    public AnimatorLight ReadStates(XElement source) => new()
    {
        StateAnimations = [.. source.Elements().Where(static state => state.Attribute("to") == null).Select(ReadState)],
        TransitionAnimations = [.. source.Elements().Where(static state => state.Attribute("to") != null).Select(ReadTransition)],
        AnimationState = source.Attribute("first")?.Value ?? "",
    };

    public AnimatorState ReadState(XElement source)
    {
        // Key times, the fade and the default time of events depend on this value, so it is read
        // before them.
        var time = Read(source, "time", TemplateValues.Float, 0.2f);
        var tracks = new List<ClipTrack>();
        AddTracks(source, "", time, tracks);
        foreach (var part in source.Elements())
            AddTracks(part, part.Attribute("of")?.Value ?? "", time, tracks);

        // A plain number gives a curve with its only key at 0, so a single attribute with later
        // keys makes the whole state a movement. With time 0.3, a pose gets Fade 0.3 and Length 0,
        // a movement Fade 0 and Length 0.3. A state without tracks counts as a pose.
        var isPose = tracks.TrueForAll(static track => track.Curve.End == 0);
        return new AnimatorState
        {
            Name = source.Attribute("name")?.Value ?? "",
            Tag = source.Attribute("tag")?.Value ?? "",
            Conditions = Read(source, "if", ReadConditions, []),
            Trigger = source.Attribute("on")?.Value ?? "",
            Fade = isPose ? time : 0,
            FadeEase = Read(source, "ease", TemplateValues.Ease, Eases.OutQuad),
            PlaysOut = Read(source, "playOut", TemplateValues.Bool, false),
            Clip = new AnimationClip
            {
                Length = isPose ? 0 : time,
                Loops = Read(source, "loop", TemplateValues.Bool, false),
                Tracks = tracks,
                Events = Read(source, "event", text => ReadEvents(text, time), []),
            },
        };
    }

    /// <summary>
    /// "to" is present because ReadStates sends only such elements here. Without "time" the
    /// animation is null, and movements written on the element are not read.
    /// </summary>
    private AnimatorLight.TransitionAnimation ReadTransition(XElement source) => new(
        source.Attribute("from")?.Value ?? AnimatorLight.NoneStateName, source.Attribute("to")!.Value,
        source.Attribute("time") == null ? null : ReadState(source), Read(source, "crossFade", TemplateValues.Bool, false),
        Read(source, "immediate", TemplateValues.Bool, false), Read(source, "reversed", TemplateValues.Bool, false));

    private static AnimatorCondition[] ReadConditions(string text) => [.. text.Split(' ').Select(ReadCondition)];

    /// <summary>Reads "IsOpen", "!IsOpen" or "Step=3".</summary>
    private static AnimatorCondition ReadCondition(string text)
    {
        // "!IsOpen" gives IsOpen with 0, "IsOpen" gives 1 and "Step=3" gives Step with 3.
        var sides = text.TrimStart('!').Split('=');
        return new AnimatorCondition(sides[0], sides.Length > 1 ? TemplateValues.Float(sides[1]) : text[0] == '!' ? 0 : 1);
    }

    /// <summary>Reads events: "Done" happens at the end, "Hit@0.2" after that many seconds.</summary>
    private static AnimationEvent[] ReadEvents(string text, float end) =>
        [.. text.Split(' ').Select(word => word.Split('@')).Select(sides => new AnimationEvent(sides.Length > 1 ? TemplateValues.Float(sides[1]) : end, sides[0]))
            .OrderBy(static moment => moment.Time)];

    private void AddTracks(XElement source, string target, float time, List<ClipTrack> tracks)
    {
        foreach (var attribute in source.Attributes())
        {
            var name = attribute.Name.LocalName;
            // On a part only "of" is skipped, so even "time" would be looked up as a movement
            // there.
            if (target == "" ? Words.Contains(name) : name == "of")
                continue;
            guard(attribute, () => tracks.Add(new ClipTrack(target, TemplateValues.Named(Values, name, "movement"), ReadCurve(attribute.Value, time))));
        }
    }

    private static KeyCurve ReadCurve(string text, float time)
    {
        if (!text.Contains(':', StringComparison.Ordinal))
            return KeyCurve.Linear((0, TemplateValues.Float(text)));
        // Key times are shares of the state's time: "0.5:1.1" with time 0.4 becomes the value 1.1
        // at 0.2 seconds.
        return KeyCurve.Smooth([.. TemplateValues.Keys(text).Select(key => (key.Time * time, key.Value))]);
    }

    /// <summary>
    /// Returns the usual value if the attribute is missing, or if the guard returns without the
    /// action having set another.
    /// </summary>
    private T Read<T>(XElement source, string name, Func<string, T> read, T usual)
    {
        var value = usual;
        if (source.Attribute(name) is { } attribute)
            guard(attribute, () => value = read(attribute.Value));
        return value;
    }
}
