/*
 * Collects the issues of one validation run; the template's checks and those of its data add to
 * the same instance.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolValidationReport
{
    public List<TemplateToolValidationMessage> FoundIssues { get; } = [];

    public void AddIssue(TemplateToolType template, string message) => FoundIssues.Add(new(template, message));

    public bool HasIssues() => FoundIssues.Count > 0;

    public readonly record struct TemplateToolValidationMessage(TemplateToolType Template, string Message);
}
