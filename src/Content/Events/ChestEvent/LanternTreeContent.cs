/*
 * Registers the lantern tree as an upgradeable building, once without a variation and once for
 * each level, and also as a plain decoration. Upgradeable adds the upgrade screen and a close-up
 * camera to each building that is made.
 */
using Pallmere.Design;

namespace Pallmere.Content.Events;

internal static class LanternTreeContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Objects.Add(NewKeys.LanternTree, static () => Upgradeable(LanternTreeModels.LanternTree.Make()));
        for (var look = 0; look <= LanternTreeModels.LanternTree.LastStep; look++)
        {
            // The lambda runs later and would otherwise see the value that look has after the
            // loop.
            var step = look;
            content.Objects.Add(NewKeys.LanternTree, () => Upgradeable(LanternTreeModels.LanternTree.Make(step)),
                Enum.Parse<AssetVariation>($"Level{step}"));
        }

        content.Objects.Add(NewKeys.Deco_LanternTree, LanternTreeModels.LanternTree);
    }

    private static SceneObject Upgradeable(SceneObject tree) => tree.Add(new UpgradeableBuildingView
    {
        UpgradeableViewType = UiViewTypes.Get(nameof(UpgradeableLimitedProductionBuildingUpgradeScreen)),
        ActionCamera = WorkshopViews.AddCloseUp(tree, LanternTreeModels.LanternTree),
    }).SceneObject;
}
