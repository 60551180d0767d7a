/*
 * Adds a currency conversion and an energy cost to zone key templates and checks both, so that
 * derived items need just an archetype and a data type.
 */
namespace Pallmere.Pipeline;

/// <summary>An item that can be stored.</summary>
public abstract class TemplateToolItem<TData>(ZoneArchetype archetype) : TemplateToolZoneKeyType<TData>(archetype)
    where TData : struct, IKeyTemplateData
{
    public TemplateToolHardCurrencyConversionConfig HardCurrencyConversion;
    public int EnergyCost;

    private protected override void Validate(TemplateChecks check)
    {
        check.Valid(HardCurrencyConversion);
        check.That(EnergyCost >= 0, "Invalid EnergyCost Amount");
    }
}
