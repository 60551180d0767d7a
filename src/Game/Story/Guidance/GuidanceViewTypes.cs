/*
 * Gathers the view types in one object that is filled once. Each property is required and
 * init-only, so an object initializer that leaves one out doesn't compile, and none can be
 * reassigned later. Adding a property therefore means extending the initializers that create this
 * object.
 */
namespace Pallmere.Game.Story;

/// <summary>The screens and tooltips that a guidance can open.</summary>
public sealed class GuidanceViewTypes
{
    public required UiViewType BuildMenuViewType { get; init; }
    public required UiViewType StorageViewType { get; init; }
    public required UiViewType CollectionsViewType { get; init; }
    public required UiViewType WorldMapViewType { get; init; }
    public required UiViewType MultiStageEventStageViewType { get; init; }
    public required UiViewType QuestScreenViewType { get; init; }
    public required UiViewType MazeEventScreenViewType { get; init; }
    public required UiViewType TileEventWindowViewType { get; init; }
    public required UiViewType TileEventTutorialViewType { get; init; }
    public required UiViewType TileEventStageExitViewType { get; init; }
    public required UiViewType RenameScreenViewType { get; init; }
    public required UiViewType RewardOverviewViewType { get; init; }
    public required UiViewType CashShopViewType { get; init; }
    public required UiViewType GoldenPassScreenViewType { get; init; }
    public required UiViewType NpcGachaScreenViewType { get; init; }
    public required UiViewType RiftsMainScreenViewType { get; init; }
    /// <summary>
    /// The tooltips have the same type as the screens, so the compiler doesn't notice when one is
    /// assigned to the other's property.
    /// </summary>
    public required UiViewType GenericTooltip { get; init; }
    public required UiViewType ConstructionGuidanceTooltip { get; init; }
    public required UiViewType QuestNotAvailableTooltip { get; init; }
}
