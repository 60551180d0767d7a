/*
 * Creates a new exploring state on each call, with its sprite layer mask and the side panels that
 * ObjectKinds.SidePanel can open by name.
 */
namespace Pallmere.Content.World;

internal static class ModesContent
{
    public static GameWorldInteractionState Exploring() => new()
    {
        WorldSpriteLayer = Layers.MaskOf(WorldLayers.WorldSprite),
        ViewTypes =
        [
            UiViewTypes.Get(nameof(SkipTimerRootView)),
            UiViewTypes.Get(nameof(FeedingSlotInfoView)),
            UiViewTypes.Get(nameof(LimitedProductionInfoPanelView)),
            UiViewTypes.Get(nameof(ConvertBuildingInfoPanelView)),
        ],
    };
}
