/*
 * Describes a zone key of archetype TotemPole by its loot, which alone decides the template's
 * check; its data have a footprint but no display name.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolTotemPole() : TemplateToolZoneKeyType<TemplateToolTotemPole.TemplateData>(ZoneArchetype.TotemPole)
{
    public TemplateToolLootData Loot;

    public override string GetGeneratedDescription() => $"Loot: \n* {Loot.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check) => check.Valid(Loot);

    public record struct TemplateData(string? ZoneKeyName, TemplateToolFootprintData Footprint) : IPlacedTemplateData;
}
