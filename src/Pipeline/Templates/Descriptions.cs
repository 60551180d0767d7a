/*
 * Joins the generated descriptions of list entries into one text; null gives an empty string.
 */
namespace Pallmere.Pipeline;

internal static class Descriptions
{
    public static string Describe<T>(this List<T>? parts, string between = TemplateToolType.Bullet) where T : IDescribed =>
        string.Join(between, parts?.ConvertAll(part => part.GetGeneratedDescription()) ?? []);
}
