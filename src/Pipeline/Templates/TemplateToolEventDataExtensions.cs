/*
 * Rebuilds a container's map from the templates that reflection finds in its root objects.
 * UpdateDataMap collects them in one list shared by all roots, then keeps, drops or creates
 * entries to match. Search and SearchFields call each other depth first: the result holds finished
 * templates, the path those still being searched.
 */
namespace Pallmere.Pipeline;

public static class TemplateToolEventDataExtensions
{
    /// <summary>
    /// Updates the container's map. Valid entries keep their order, and templates without one get an empty entry at the end.
    /// </summary>
    public static void UpdateDataMap(this TemplateToolDataContainer container)
    {
        var templates = new List<TemplateToolType>();
        foreach (var root in container.GetMainObjects())
            SearchFieldsForTemplateToolTypeDependenciesFirst(root, templates);

        var sound = container.DataMap.FindAll(entry => entry.Template?.IsCorrectDataType(entry.Data) ?? false);
        // Without a doubled template, FirstOrDefault gives a default pair with a null key and
        // nothing is thrown. Unreachable templates are still included at this point.
        if (sound.CountBy(entry => entry.Template!).FirstOrDefault(count => count.Value > 1).Key is { } doubled)
            throw new InvalidOperationException($"The template {doubled.Name} has two entries in {container.Name}.");

        // An entry whose template can't be reached any more is lost with its data and generated
        // asset.
        var map = sound.FindAll(entry => templates.Contains(entry.Template!));
        var fresh = templates.FindAll(template => !map.Exists(entry => entry.Template == template));
        map.AddRange(
            fresh.Select(template => new TemplateToolDataContainer.KeyDataPair { Template = template, Data = template.CreateData() }));
        // Both tests are needed: if one of 5 entries is dropped and one is added, the count is
        // still 5.
        if (fresh.Count == 0 && map.Count == container.DataMap.Count)
            return;

        container.DataMap = map;
        RuntimeEditorCode.SetAssetDirty(container);
    }

    /// <summary>
    /// Adds every template that can be reached from the object and isn't in the list yet. Each comes after those that it refers to.
    /// </summary>
    public static void SearchFieldsForTemplateToolTypeDependenciesFirst(object? obj, List<TemplateToolType> result) =>
        Search(obj, result, []);

    private static void Search(object? obj, List<TemplateToolType> result, List<TemplateToolType> path)
    {
        switch (obj)
        {
            // Strings must stop here, or the sequence case would walk their characters.
            case null or string or Enum or IIdData:
                break;
            // A template on the path isn't in the result yet, so the next case would recurse
            // without end. With the path R, A, B and A found again, the message shows A > B > A.
            case TemplateToolType template when path.Contains(template):
                var circle = path.SkipWhile(other => other != template).Append(template).Select(member => member.Name);
                throw new InvalidOperationException($"These templates name each other in a circle: {string.Join(" > ", circle)}.");
            case TemplateToolType template when !result.Contains(template):
                // Each branch gets its own copy of the path, so two siblings may share a template
                // without forming a circle.
                SearchFields(template, result, [.. path, template]);
                result.Add(template);
                break;
            case IEnumerable sequence:
                foreach (var element in sequence)
                    Search(element, result, path);
                break;
            // Primitives are left out because their own fields are primitives again. A finished
            // template is excluded too, so it isn't searched twice.
            case not TemplateToolType when !obj.GetType().IsPrimitive:
                SearchFields(obj, result, path);
                break;
        }
    }

    private static void SearchFields(object obj, List<TemplateToolType> result, List<TemplateToolType> path)
    {
        // Non-public fields are needed to reach the backing fields of record properties, such as
        // the Template of a parameter.
        foreach (var field in obj.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            Search(field.GetValue(obj), result, path);
    }
}
