using Pallmere.Design;

namespace Pallmere.Content.Events;

internal static class LanternTreeContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Objects.Add(NewKeys.LanternTree, LanternTreeModels.LanternTree);
        content.Objects.Add(NewKeys.Deco_LanternTree, LanternTreeModels.LanternTree);
    }
}
