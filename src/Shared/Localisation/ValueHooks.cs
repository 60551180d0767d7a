namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Makes the last change to the text that is shown for a key.</summary>
public interface IValueConverter
{
    /// <param name="value">The text, or null if the language doesn't have the key.</param>
    string ConvertValue(string key, string? value, int pluralCount);
}

/// <summary>Inserts parameters into a text.</summary>
public interface IValueFormatter
{
    string FormatValue(string translatedString, object?[] parameters);
}
