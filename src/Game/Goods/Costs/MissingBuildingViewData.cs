/*
 * Carries what the missing-building popup shows, with an optional callback for each answer.
 */
namespace Pallmere.Game.Goods;

public sealed class MissingBuildingViewData : IUiData
{
    public Action? CallbackOnShowMe { get; init; }

    public Action? CallbackOnCancel { get; init; }

    public Key Resource { get; init; }

    public Key Building { get; init; }
}
