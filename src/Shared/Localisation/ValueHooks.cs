namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Has the last word on what a key shows.</summary>
public interface IValueConverter
{
    /// <param name="value">Null when the language lacks the key.</param>
    string ConvertValue(string key, string? value, int pluralCount);
}

/// <summary>Fills parameters into a text.</summary>
public interface IValueFormatter
{
    string FormatValue(string translatedString, object?[] parameters);
}

public sealed class DefaultValueConverter : IValueConverter
{
    public string ConvertValue(string key, string? value, int pluralCount) => string.IsNullOrEmpty(value) ? key : value;
}

public sealed class DefaultValueFormatter : IValueFormatter
{
    public string FormatValue(string translatedString, object?[] parameters)
    {
        try
        {
            return string.Format(translatedString, parameters);
        }
        catch (Exception)
        {
            // A translator's slip in a placeholder must not take a screen down.
            return translatedString;
        }
    }
}
