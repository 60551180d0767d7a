/// <summary>Short methods for texts in the current language.</summary>
public static class Loca
{
    public static string GetText(string key) => LocalizationService.Instance.GetText(key);

    /// <summary>
    /// A number given here is only a parameter: GetText(key, 3) passes a list with 3 in it, while
    /// GetPluralText(key, 3) passes 3 as the plural count.
    /// </summary>
    public static string GetText(string key, params object?[]? parameters) => LocalizationService.Instance.GetText(key, parameters);

    public static string GetPluralText(string key, int pluralCount) => LocalizationService.Instance.GetText(key, pluralCount);

    /// <summary>
    /// The count comes before the parameters here but after them in the service. A call without
    /// parameters uses the shorter overload.
    /// </summary>
    public static string GetPluralText(string key, int pluralCount, params object?[]? parameters) =>
        LocalizationService.Instance.GetText(key, parameters, pluralCount);

    public static bool HasKey(string? key) => LocalizationService.Instance.IsValidKey(key);

    /// <param name="errorKey">The account portal's code for the error.</param>
    public static string GetPortalErrorLocaKey(string errorKey) => $"PortalError.{errorKey}";

    /// <summary>
    /// The code "Expired" is looked up as "PortalError.Expired".
    /// </summary>
    public static string GetPortalErrorTranslatedText(string errorKey) => GetText(GetPortalErrorLocaKey(errorKey));
}
