/*
 * Sends each test through That, the one method here that writes to the report. Valid instead hands
 * the same template and report to a part, so nested problems appear under the outer template.
 */
namespace Pallmere.Pipeline;

/// <summary>Adds the problems of one template to a report. A missing list counts as empty.</summary>
internal readonly record struct TemplateChecks(TemplateToolType Template, TemplateToolValidationReport Report)
{
    public void That(bool holds, string otherwise)
    {
        // Adds an issue and returns, so the checks that follow still run.
        if (!holds)
            Report.AddIssue(Template, otherwise);
    }

    public void Filled(string? text, string otherwise) => That(!string.IsNullOrEmpty(text), otherwise);

    /// <summary>
    /// The list pattern needs at least one element and doesn't match null.
    /// </summary>
    public void Filled<T>(List<T>? list, string otherwise) => That(list is [_, ..], otherwise);

    /// <param name="prefix">The beginning of both messages.</param>
    public void Amount(TemplateToolZoneInt amount, string prefix)
    {
        // Both tests run, so one amount can add two issues.
        That(amount.ZoneType.IsSet, prefix + " ZoneType");
        That(amount.Value >= 1, prefix + " Value");
    }

    public void Amounts(List<TemplateToolZoneInt>? amounts, string prefix)
    {
        foreach (var amount in amounts ?? [])
            Amount(amount, prefix);
    }

    public void Valid<T>(T part) where T : ITemplateToolData => part.Validate(Template, Report);

    public void AllValid<T>(List<T>? parts) where T : ITemplateToolData
    {
        foreach (var part in parts ?? [])
            Valid(part);
    }
}
