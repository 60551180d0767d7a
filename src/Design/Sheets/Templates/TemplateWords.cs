namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Content that is written as templates. The maps of its stages are drawn by hand, like any other.</summary>
    /// <param name="write">Runs when all sheets have declared their keys, so that it can name them with <see cref="Existing"/>.</param>
    public static void Templates(string name, Action<TemplateToolMseDataContainer> write) => Draft.Current.Later(Phase.Templates, () =>
    {
        var container = Draft.Create(new TemplateToolMseDataContainer(), "Templates", name);
        write(container);
        var issues = container.CreateFullValidationReport().FoundIssues.SelectMany(template => template.TemplateReport.FoundIssues);
        if (issues.Any())
            throw new DesignException(string.Join(" ", issues.Select(issue => $"{issue.Template.Name}: {issue.Message}.")));
        new TemplateGeneration(container).Run();
    });

    /// <summary>For templates: a key that a sheet declares with an ordinary word.</summary>
    public static ZoneKeyData Existing(Key key) => AssetOf(key);
}
