namespace Modules.Translation;

/// <summary>A key with its text. Two of them are equal if their keys are.</summary>
public struct TranslatedText : IEquatable<TranslatedText>
{
    public TranslationKey Key;
    public string Text;

    public TranslatedText(string key, string text) : this(new TranslationKey(key), text)
    {
    }

    public TranslatedText(TranslationKey key, string text)
    {
        Key = key;
        Text = text;
    }

    public readonly bool Equals(TranslatedText other) => Key == other.Key;

    public readonly override bool Equals(object? obj) => obj is TranslatedText other && Equals(other);

    public readonly override int GetHashCode() => Key.GetHashCode();
}

/// <summary>Marks a setting that contains the key of a dialog in a cinematic.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class TimelineDialogKeyAttribute : Attribute;
