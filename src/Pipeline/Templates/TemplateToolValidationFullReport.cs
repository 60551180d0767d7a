/*
 * Collects the reports of a container's templates and keeps just those with issues, so a non-empty
 * list means that at least one template failed.
 */
namespace Pallmere.Pipeline;

/// <summary>The reports of all templates of a container that have problems.</summary>
public sealed class TemplateToolValidationFullReport
{
    public List<TemplateToolValidationMessage> FoundIssues { get; } = [];

    public void AddIssues(TemplateToolType template, TemplateToolValidationReport report)
    {
        if (report.HasIssues())
            FoundIssues.Add(new(template, report));
    }

    public bool HasIssues() => FoundIssues.Count > 0;

    public readonly record struct TemplateToolValidationMessage(TemplateToolType Template, TemplateToolValidationReport TemplateReport);
}
