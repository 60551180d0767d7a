/*
 * Binds the fields and checks of TemplateToolItem to archetype RecipeType, without a footprint.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolGood() : TemplateToolItem<TemplateToolGood.TemplateData>(ZoneArchetype.RecipeType)
{
    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description) : IDescribedTemplateData;
}
