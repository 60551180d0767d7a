namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Shows developers' texts instead of translations, marks missing texts or shows their keys, depending on the settings.</summary>
public sealed class DebugValueConverter(LocalizationSettings settings) : IValueConverter
{
    public string ConvertValue(string key, string? value, int pluralCount)
    {
        if (settings.DebugSettings.ShowLocaFromDevJsont)
        {
            if (settings.DevLocaData is not { } texts)
                return "Could not load devloca. Please start manually.";
            value = texts.GetItem(key)?.FormFor(pluralCount);
        }

        if (string.IsNullOrEmpty(value))
            return key + " | missing";
        return settings.DebugSettings.ShowTranslationWithKey ? $"{value} | {key}" : value;
    }
}
