/*
 * Defines templates for storable items and for ranking points. The three item types add no fields
 * and inherit both values and checks from TemplateToolItem, so a change there affects all three.
 */
namespace Pallmere.Pipeline;

/// <summary>An item that can be stored.</summary>
public abstract class TemplateToolItem<TData>(ZoneArchetype archetype) : TemplateToolZoneKeyType<TData>(archetype)
    where TData : struct, IKeyTemplateData
{
    /// <summary>
    /// Must be set: the default has both rates at 0, and validation accepts only -1 or at least 1.
    /// </summary>
    public TemplateToolHardCurrencyConversionConfig HardCurrencyConversion;
    public int EnergyCost;

    private protected override void Validate(TemplateChecks check)
    {
        check.Valid(HardCurrencyConversion);
        // Zero is allowed, so an item may cost no energy.
        check.That(EnergyCost >= 0, "Invalid EnergyCost Amount");
    }
}

public sealed class TemplateToolConsumable() : TemplateToolItem<TemplateToolConsumable.TemplateData>(ZoneArchetype.Consumable)
{
    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description) : IDescribedTemplateData;
}

public sealed class TemplateToolGood() : TemplateToolItem<TemplateToolGood.TemplateData>(ZoneArchetype.RecipeType)
{
    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description) : IDescribedTemplateData;
}

public sealed class TemplateToolResource() : TemplateToolItem<TemplateToolResource.TemplateData>(ZoneArchetype.ResourceType)
{
    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description) : IDescribedTemplateData;
}

/// <summary>
/// Derives from the key template directly, so it has no diamond conversion or energy cost to check.
/// </summary>
public sealed class TemplateToolRankingPoints()
    : TemplateToolZoneKeyType<TemplateToolRankingPoints.TemplateData>(ZoneArchetype.RankingPointsType)
{
    private protected override void Validate(TemplateChecks check)
    {
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description) : IDescribedTemplateData;
}
