/*
 * Describes a zone key of archetype LockableTreasure by its loot and the keys that it requires,
 * both of which are checked.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolLockableTreasure()
    : TemplateToolZoneKeyType<TemplateToolLockableTreasure.TemplateData>(ZoneArchetype.LockableTreasure)
{
    public TemplateToolLootData Loot;
    public List<TemplateToolZoneInt>? RequiredKeys;

    public override string GetGeneratedDescription() =>
        $"Loot: \n* {Loot.GetGeneratedDescription()}\nRequiredKeys: \n* {RequiredKeys.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.Valid(Loot);
        // An absent list of keys is reported separately from a wrong amount in it, so a lockable
        // treasure always needs keys to pass.
        check.Filled(RequiredKeys, "Missing RequiredKeys");
        check.Amounts(RequiredKeys, "Invalid RequiredKey");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}
