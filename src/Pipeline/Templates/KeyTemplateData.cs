namespace Pallmere.Pipeline;

/// <summary>
/// What the designer enters for a new key in addition to its game values. Values that a record doesn't have aren't checked.
/// </summary>
public interface IKeyTemplateData : ITemplateToolData
{
    string? ZoneKeyName { get; }

    void ITemplateToolData.Validate(TemplateToolType template, TemplateToolValidationReport report)
    {
        var check = new TemplateChecks(template, report);
        check.Filled(ZoneKeyName, "ZoneKeyName not set");
        if (this is INamedTemplateData named)
            check.Filled(named.Name, "Name not set");
        if (this is IDescribedTemplateData described)
            check.Filled(described.Description, "Description not set");
        if (this is IPlacedTemplateData placed)
            check.That(placed.Footprint is { GridSizeX: >= 1, GridSizeY: >= 1 }, "Invalid Footprint Size");
    }
}

public interface INamedTemplateData : IKeyTemplateData
{
    string? Name { get; }
}

public interface IDescribedTemplateData : INamedTemplateData
{
    string? Description { get; }
}

public interface IPlacedTemplateData : IKeyTemplateData
{
    TemplateToolFootprintData Footprint { get; }
}
