/*
 * Keeps a map from each template to its designer data, its generated asset and its clone settings.
 * Subclasses name the root objects, and UpdateDataMap brings the map in line with the templates
 * found from them. The lookups go through Find, a linear search by template, and report a missing
 * entry by returning false, whereas SetGeneratedData throws.
 */
namespace Pallmere.Pipeline;

/// <summary>Stores the designer's data, and what was generated from them, for every template that can be reached from its roots.</summary>
public abstract class TemplateToolDataContainer : ConfiguredAsset
{
    /// <summary>
    /// UpdateDataMap can put a new list here, so don't hold on to the old one across a call.
    /// </summary>
    public List<KeyDataPair> DataMap = [];

    public abstract IEnumerable<object> GetMainObjects();

    /// <summary>Adds a template with its data, and returns it so that others can refer to it.</summary>
    public T Add<T>(T template, ITemplateToolData data) where T : TemplateToolType
    {
        // Data of another type would make UpdateDataMap drop the entry. It also throws if a
        // template has two entries, so add each template once.
        if (!template.IsCorrectDataType(data))
            throw new ArgumentException($"The template {template.Name} can't take a {data.GetType().FullName}.");
        DataMap.Add(new KeyDataPair { Template = template, Data = data });
        return template;
    }

    /// <summary>
    /// True means that an entry exists; its data can still be null.
    /// </summary>
    public bool TryGetTemplateData(TemplateToolType template, out ITemplateToolData? data)
    {
        var entry = Find(template);
        data = entry.Data;
        return entry.Template is not null;
    }

    public bool TryGetTemplateData<TData>(TemplateToolType template, out TData data) where TData : struct, ITemplateToolData =>
        TryGetTemplateData<TemplateToolType, TData>(template, out data);

    /// <summary>
    /// A template that isn't a TTemplate, a missing entry and data of another type all give false
    /// and default data.
    /// </summary>
    public bool TryGetTemplateData<TTemplate, TData>(TemplateToolType template, out TData data)
        where TTemplate : TemplateToolType
        where TData : struct, ITemplateToolData
    {
        var found = template is TTemplate ? Find(template).Data as TData? : null;
        data = found ?? default;
        return found is not null;
    }

    public bool TryGetGeneratedData(TemplateToolType template, [NotNullWhen(true)] out ConfiguredAsset? generated) =>
        (generated = Find(template).GeneratedType) is not null;

    /// <summary>
    /// Clone settings count only with an original key and at least one category. Otherwise the
    /// result is false, even though cloneData may be non-null.
    /// </summary>
    public bool TryGetCloneAssetData(TemplateToolType template, [NotNullWhen(true)] out CloneAssetsData? cloneData) =>
        (cloneData = Find(template).CloneAssets) is { OriginalKey: not null, AssetCategory.Count: > 0 };

    public void SetGeneratedData(TemplateToolType template, ConfiguredAsset generated)
    {
        if (!DataMap.TryFindIndex(entry => entry.Template == template, out var position))
            throw new KeyNotFoundException($"Could not find TemplateData for template {template.Name} in {Name}");
        // The entry is a struct, so a changed copy has to be written back to the list.
        DataMap[position] = DataMap[position] with { GeneratedType = generated };
    }

    /// <summary>
    /// An existing type wins without a look at the map. A template yields a result only once its
    /// generated asset is set and is a TZoneKeyData.
    /// </summary>
    public bool TryGetExistingOrGeneratedForTemplate<TZoneKeyData, TTemplate>(
        TemplateToolZoneKeyParameter<TZoneKeyData, TTemplate> parameter, [NotNullWhen(true)] out TZoneKeyData? result)
        where TZoneKeyData : ZoneKeyData
        where TTemplate : TemplateToolType =>
        (result = parameter.Existing
            ?? (parameter.Template is { } template ? Find(template).GeneratedType as TZoneKeyData : null)) is not null;

    /// <summary>Checks all templates, after updating the map.</summary>
    public TemplateToolValidationFullReport CreateFullValidationReport()
    {
        // The update removes entries without a template or with unsuitable data, which the loop
        // below relies on. Validation can therefore change the asset.
        this.UpdateDataMap();
        var fullReport = new TemplateToolValidationFullReport();
        foreach (var entry in DataMap)
        {
            var report = entry.Template!.Validate();
            entry.Data!.Validate(entry.Template, report);
            fullReport.AddIssues(entry.Template, report);
        }

        return fullReport;
    }

    /// <summary>
    /// Without a match this returns a default entry whose members are all null, so callers can read
    /// them directly.
    /// </summary>
    private KeyDataPair Find(TemplateToolType template) => DataMap.Find(entry => entry.Template == template);

    public record struct KeyDataPair(
        TemplateToolType? Template, ConfiguredAsset? GeneratedType, CloneAssetsData? CloneAssets, ITemplateToolData? Data);
}

/// <summary>The assets that a generated key copies from an existing one.</summary>
public sealed class CloneAssetsData
{
    public ZoneKeyData? OriginalKey;

    public List<AssetCategory> AssetCategory =
        [Game.Shared.AssetCategory.Icon, Game.Shared.AssetCategory.StateChartPrefab, Game.Shared.AssetCategory.WorldObjectPrefab];
}
