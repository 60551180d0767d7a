/*
 * Describes a zone key of archetype RankingPointsType that has no game values, so the required
 * Validate override has nothing to check.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolRankingPoints()
    : TemplateToolZoneKeyType<TemplateToolRankingPoints.TemplateData>(ZoneArchetype.RankingPointsType)
{
    private protected override void Validate(TemplateChecks check)
    {
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description) : IDescribedTemplateData;
}
