namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Adds content that is written as templates. The maps of its stages are drawn by hand, like all others.</summary>
    /// <param name="write">Called when all sheets have declared their keys, so that it can use them with <see cref="Existing"/>.</param>
    public static void Templates(string name, Action<TemplateToolMseDataContainer> write) => Draft.Current.Later(Phase.Templates, () =>
    {
        var container = Draft.Create(new TemplateToolMseDataContainer(), "Templates", name);
        write(container);
        var issues = container.CreateFullValidationReport().FoundIssues.SelectMany(template => template.TemplateReport.FoundIssues);
        if (issues.Any())
            throw new DesignException(string.Join(" ", issues.Select(issue => $"{issue.Template.Name}: {issue.Message}.")));
        new TemplateGeneration(container).Run();
    });

    /// <summary>Returns a key for use in templates that a sheet declares with an ordinary word.</summary>
    public static ZoneKeyData Existing(Key key) => AssetOf(key);
}
