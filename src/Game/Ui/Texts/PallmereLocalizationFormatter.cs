/*
 * Turns a stored text into the one to show. ConvertValue first obeys the debug settings, which can
 * replace the text or return early, then fills an empty text from the developer texts, and passes
 * the result to ApplyTags. That replaces the colour tags and lets SelectGender cut out one
 * variant. The tag table is built once, but IsPlayerGenderFemale can change at any time and only
 * affects later conversions.
 */
namespace Pallmere.Game.Ui;

public delegate void FormatErrorDelegate(string key, string value, string error);

/// <summary>A tag that gives the text inside it a colour.</summary>
public readonly record struct TextFormattingTag(string Name, Color Color);

/// <summary>Colours tagged text, chooses the variant for the player's gender, and marks missing texts.</summary>
public sealed class PallmereLocalizationFormatter : IValueConverter
{
    public const string MaleGenderLocaTag = "male";
    public const string FemaleGenderLocaTag = "female";

    private readonly OrderedDictionary<string, string> _formattingTags = [];

    public PallmereLocalizationFormatter(TextFormattingTagsConfig? config)
    {
        foreach (var (name, color) in config?.Tags ?? [])
        {
            // Each tag gives two entries, so "gold" turns "<gold>" into a colour tag with its hex
            // value and "</gold>" into "</color>". A name that occurs twice makes Add throw. The
            // names "male" and "female" must stay free, because these replacements run before the
            // gender is chosen.
            _formattingTags.Add($"<{name}>", $"<color=#{TextUtils.Hex(color.R, color.G, color.B, color.A)}>");
            _formattingTags.Add($"</{name}>", "</color>");
        }
    }

    /// <summary>Raised for mistakes in texts with genders. They are only checked if there is a listener.</summary>
    public event FormatErrorDelegate? OnFormatError;

    public bool IsPlayerGenderFemale { get; set; }

    public string ConvertValue(string key, string? value, int pluralCount)
    {
        var settings = LocalizationSettings.Instance;
        if (settings is { DebugSettings.ShowLocaFromDevJsont: true })
        {
            if (settings.DevLocaData == null)
                return "Could not load devloca. Please start manually.";
            // Replaces even a text that was found. The plural count is only used for developer
            // texts.
            value = DeveloperText(key, pluralCount);
        }

        // Returns before the tags are applied, so they stay visible beside the key.
        if (settings is { DebugSettings.ShowTranslationWithKey: true })
            return $"{value} | {key}";
        if (string.IsNullOrEmpty(value))
            value = DeveloperText(key, pluralCount);
        // A missing text for "Barn.name" shows as "?Barn.name | missing".
        return string.IsNullOrEmpty(value) ? $"?{key} | missing" : ApplyTags(key, value);
    }

    private static string? DeveloperText(string key, int pluralCount) =>
        LocalizationSettings.Instance?.DevLocaData?.GetItem(key)?.FormFor(pluralCount);

    /// <summary>
    /// Reports each mistake separately, so one text can give several. The checks for stray text
    /// need both opening tags, because they depend on which block comes first.
    /// </summary>
    private static IEnumerable<string> FindFaults(string text, GenderBlock female, GenderBlock male)
    {
        foreach (var (name, block) in new[] { ("Female", female), ("Male", male) })
        {
            if (block.Opening < 0)
                yield return $"{name} opening tag missing";
            if (block.Closing < 0)
                yield return $"{name} closing tag missing";
            else if (block.Closing < block.Opening)
                yield return $"{name} closing tag before opening tag";
        }

        if (female.Opening < 0 || male.Opening < 0)
            yield break;
        var (first, second) = female.Opening < male.Opening ? (female, male) : (male, female);
        if (!text.AsSpan(0, first.Opening).IsWhiteSpace())
            yield return "There is text before Male/Female tags";
        // In "<male>He</male>/<female>She</female>", the slash is one character long and passes.
        // The length check in HasWords also rejects negative lengths, which occur when blocks
        // overlap, before the span is cut.
        if (first.Closing >= 0 && HasWords(first.End, second.Opening))
            yield return "There is text between Male/Female tags";
        if (second.Closing >= 0 && HasWords(second.End, text.Length))
            yield return "There is text after Male/Female tags";

        // A single character is a separator and not a word.
        bool HasWords(int start, int end) => end - start > 1 && !text.AsSpan(start, end - start).IsWhiteSpace();
    }

    private string ApplyTags(string key, string text)
    {
        // Without this character there can be no tag, so most of the work is skipped for plain
        // texts.
        if (!text.Contains('<'))
            return text;
        foreach (var (tag, replacement) in _formattingTags)
            text = text.Replace(tag, replacement);
        return SelectGender(key, text);
    }

    private string SelectGender(string key, string text)
    {
        var female = GenderBlock.Find(text, $"<{FemaleGenderLocaTag}>", $"</{FemaleGenderLocaTag}>");
        var male = GenderBlock.Find(text, $"<{MaleGenderLocaTag}>", $"</{MaleGenderLocaTag}>");
        if (female.Opening < 0 && male.Opening < 0)
            return text;
        // Reporting doesn't stop the choice below. Listeners get the text with its colour tags
        // already replaced.
        if (OnFormatError is { } report)
        {
            foreach (var fault in FindFaults(text, female, male))
                report(key, text, fault);
        }

        var chosen = IsPlayerGenderFemale ? female : male;
        // Without a usable block for the player's gender, the whole text is returned with its
        // gender tags.
        if (chosen.Opening < 0 || (chosen.Closing >= 0 && chosen.Closing < chosen.Opening))
            return text;
        // In "<male>He</male><female>She</female>", the female content starts at 23 and closes at
        // 26, which gives "She". Without a closing tag, the rest of the text is taken.
        return chosen.Closing < 0 ? text[chosen.Content..] : text[chosen.Content..chosen.Closing];
    }

    /// <summary>The positions of tags in a text. A missing tag has position -1.</summary>
    private readonly record struct GenderBlock(int Opening, int Content, int Closing, int End)
    {
        public static GenderBlock Find(string text, string openingTag, string closingTag)
        {
            var opening = text.IndexOf(openingTag, StringComparison.Ordinal);
            var closing = text.IndexOf(closingTag, StringComparison.Ordinal);
            // Only the first occurrence of each tag counts. Content and End are also calculated
            // for a missing tag, so a missing "<male>" gives Content 5. Check Opening or Closing
            // before using them.
            return new GenderBlock(opening, opening + openingTag.Length, closing, closing + closingTag.Length);
        }
    }
}
