/*
 * Describes a zone key of archetype ResourceFactoryType that yields a collectable after a
 * production time of at least 1.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolFarmedCollectable()
    : TemplateToolZoneKeyType<TemplateToolFarmedCollectable.TemplateData>(ZoneArchetype.ResourceFactoryType)
{
    /// <summary>
    /// If a TemplateToolCollectable is set here, the dependency search lists it before this
    /// template. An existing CollectableData satisfies the check just as well.
    /// </summary>
    public TemplateToolZoneKeyParameter<CollectableData, TemplateToolCollectable> AutoProduction;
    public int ProductionTime;
    public TemplateToolZoneKeyParameter<ConsumableData, TemplateToolConsumable> SkipTimerItem;

    public override string GetGeneratedDescription() => $"AutoProduction: \n* {AutoProduction.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.That(AutoProduction.IsSet, "Invalid AutoProduction ZoneType");
        check.That(ProductionTime >= 1, "Invalid ProductionTime");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}
