/*
 * Gives the tabs fixed numbers and lets an opener name one, or none with null.
 */
namespace Pallmere.Game.Events;

public sealed partial class MazeEventMainScreenView
{
    public enum TabTypes
    {
        Goals = 0,
        Achievements = 1,
        EventShop = 2,
        Ranking = 3,
        EventPass = 4,
    }

    public readonly record struct UiData(TabTypes? TabToFocus) : IUiData;
}
