/*
 * Refreshes a list of entries in one pass: UpdateComponent looks up each entry's key and plural
 * count in the current service and passes the result to SetText.
 */
namespace Com.Tarvosk.Core.Frontend.Localization;

public abstract class MultiLocalizationComponent<T> : AbstractMultiLocalizationComponent
    where T : TextEntry
{
    public List<T> Entries { get; } = [];

    public static string GetTranslatedText(string key, int pluralCount) => LocalizationService.Instance.GetText(key, null, pluralCount);

    public override void UpdateComponent()
    {
        for (var i = 0; i < Entries.Count; i++)
        {
            // An unset entry is logged and skipped, so later ones still update; index 0 is
            // reported as entry 1.
            if (Entries[i].IsTextSet())
            {
                Entries[i].SetText(GetTranslatedText(Entries[i].Key, Entries[i].PluralCount));
            }
            else
            {
                CoreLogger.Error(LocalizationLoggerTags.Localization_Component,
                    $"Please assign text to multi text component: {SceneObject.Name} entry: {i + 1}");
            }
        }
    }
}
