namespace Com.Tarvosk.Core.Frontend.Localization;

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
            // A translator's mistake in a placeholder must not break a whole screen.
            return translatedString;
        }
    }
}
