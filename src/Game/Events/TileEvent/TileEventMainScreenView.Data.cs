/*
 * Declares the window's tabs and the optional tab to focus when it opens.
 */
namespace Pallmere.Game.Events;

public sealed partial class TileEventMainScreenView
{
    public enum TabTypes
    {
        Missions = 0,
        EventShop = 1,
        Ranking = 2,
        EventPass = 3,
    }

    public readonly record struct UiData(TabTypes? TabToFocus) : IUiData;
}
