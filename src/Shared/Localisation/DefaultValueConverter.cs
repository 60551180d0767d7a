namespace Com.Tarvosk.Core.Frontend.Localization;

public sealed class DefaultValueConverter : IValueConverter
{
    public string ConvertValue(string key, string? value, int pluralCount) => string.IsNullOrEmpty(value) ? key : value;
}
