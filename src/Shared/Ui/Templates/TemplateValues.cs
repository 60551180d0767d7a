using System.Globalization;
using Pallmere.Shared.Ui.Styles;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Converts the texts of attributes into values.</summary>
public static class TemplateValues
{
    private static readonly Dictionary<Type, Func<string, object?>> Readers = new()
    {
        [typeof(string)] = static text => text,
        [typeof(float)] = static text => Float(text),
        [typeof(double)] = static text => (double)Float(text),
        [typeof(int)] = static text => Int(text),
        [typeof(bool)] = static text => Bool(text),
        [typeof(Vector2)] = static text => Numbers(text, 2) is var n ? new Vector2(n[0], n[1]) : default,
        [typeof(Vector3)] = static text => Numbers(text, 3) is var n ? new Vector3(n[0], n[1], n[2]) : default,
        [typeof(Color)] = static text => Named(StyleSheet.Current.Colors, text, "colour"),
        [typeof(TextStyle)] = static text => Named(StyleSheet.Current.Texts, text, "text style"),
        [typeof(PanelStyle)] = static text => Named(StyleSheet.Current.Panels, text, "panel style"),
        [typeof(ControlStyle)] = static text => Named(StyleSheet.Current.Controls, text, "control style"),
        [typeof(Sprite)] = static text => Icon(text),
        [typeof(KeyCurve)] = static text => Curve(text),
        [typeof(Ease)] = static text => Ease(text),
        [typeof(ColorGradient)] = static text => Gradient(text),
        [typeof(Template)] = static text => UiTemplates.Find(text)?.Template,
        [typeof(UiViewType)] = static text => UiViewTypes.Get(text),
    };

    private static readonly Dictionary<string, Ease> EasesByName =
        typeof(Eases).GetMethods().Where(static method => method.IsStatic)
        .ToDictionary(static method => method.Name, static method => method.CreateDelegate<Ease>(), StringComparer.Ordinal);

    /// <summary>Lets attributes fill members of another type. The reader returns null for an unknown value.</summary>
    public static void Add<T>(Func<string, T?> read) where T : class => Readers[typeof(T)] = read;

    internal static float Float(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : throw Wrong(text, "a number");

    internal static int Int(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : throw Wrong(text, "a whole number");

    internal static bool Bool(string text) => text switch
    {
        "true" => true,
        "false" => false,
        _ => throw Wrong(text, "true or false"),
    };

    internal static float[] Numbers(string text, int count)
    {
        var numbers = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Float).ToArray();
        return numbers.Length == count ? numbers : throw Wrong(text, $"{count} numbers");
    }

    /// <summary>Reads one number for all sides, two for left and right and for top and bottom, or four clockwise from the left.</summary>
    internal static Insets Insets(string text)
    {
        var sides = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Float).ToArray();
        return sides.Length switch
        {
            1 => new Insets(sides[0]),
            2 => new Insets(sides[0], sides[1], sides[0], sides[1]),
            4 => new Insets(sides[0], sides[1], sides[2], sides[3]),
            _ => throw Wrong(text, "1, 2 or 4 numbers"),
        };
    }

    /// <summary>Reads times with their values, such as "0:0 0.6:1.1 1:1".</summary>
    internal static KeyCurve Curve(string text) => KeyCurve.Smooth([.. Keys(text)]);

    internal static IEnumerable<(float Time, float Value)> Keys(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static key => Numbers(key.Replace(':', ' '), 2)).Select(static key => (key[0], key[1]));

    internal static Ease Ease(string name) => Named(EasesByName, name, "ease");

    internal static T Enum<T>(string text) where T : struct, Enum => (T)Enum(typeof(T), text);

    internal static T Named<T>(Dictionary<string, T> known, string name, string kind) => known.TryGetValue(name, out var found)
        ? found
        : throw new TemplateValueException($"there is no {kind} \"{name}\"{Suggest(name, known.Keys)}");

    internal static Sprite Icon(string name) =>
        Icons.Find(name) ?? throw new TemplateValueException($"there is no icon \"{name}\"{Suggest(name, Icons.Names)}");

    internal static object? Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
            return Enum(type, text);
        if (type.GetElementType() is { } itemType)
            return ReadAll(itemType, text.Split(' '));
        if (!Readers.TryGetValue(type, out var read))
            throw new TemplateValueException($"a template can't write a {type.Name}");
        return read(text) ?? throw Wrong(text, $"a known {type.Name}");
    }

    internal static bool CanRead(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type.IsEnum || Readers.ContainsKey(type) || type.IsArray && CanRead(type.GetElementType()!);
    }

    /// <summary>Returns the most similar known name, if the given one looks like a typing mistake.</summary>
    internal static string Suggest(string name, IEnumerable<string> known)
    {
        var nearest = known.MinBy(other => Distance(name, other));
        return nearest != null && Distance(name, nearest) <= Math.Max(name.Length > 3 ? 2 : 1, name.Length / 3) ? $"; did you mean \"{nearest}\"?" : "";
    }

    /// <summary>Reads the names of colours at equal distances.</summary>
    private static ColorGradient Gradient(string text)
    {
        var colors = (Color[])ReadAll(typeof(Color), text.Split(' '));
        return new ColorGradient([.. colors.Select((color, i) => (i / Math.Max(1f, colors.Length - 1), color))]);
    }

    private static Array ReadAll(Type itemType, string[] words)
    {
        var items = Array.CreateInstance(itemType, words.Length);
        for (var i = 0; i < words.Length; i++)
            items.SetValue(Read(itemType, words[i]), i);
        return items;
    }

    private static object Enum(Type type, string text) =>
        System.Enum.TryParse(type, text.Replace('|', ','), ignoreCase: true, out var value) && !char.IsAsciiDigit(text[0])
            ? value
            : throw Wrong(text, $"one of {string.Join(", ", System.Enum.GetNames(type))}");

    private static TemplateValueException Wrong(string text, string expected) => new($"\"{text}\" is not {expected}");

    private static int Distance(string from, string to)
    {
        var row = Enumerable.Range(0, to.Length + 1).ToArray();
        for (var i = 1; i <= from.Length; i++)
        {
            var corner = row[0];
            var left = i;
            row[0] = i;
            for (var j = 1; j <= to.Length; j++)
            {
                var change = corner + (char.ToLowerInvariant(from[i - 1]) == char.ToLowerInvariant(to[j - 1]) ? 0 : 1);
                corner = row[j];
                row[j] = left = Math.Min(change, Math.Min(left, row[j]) + 1);
            }
        }

        return row[^1];
    }
}
