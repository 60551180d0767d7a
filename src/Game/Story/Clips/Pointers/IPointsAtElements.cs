namespace Pallmere.Game.Story;

public interface IPointsAtElements
{
    UiReferenceKey[] FindKeys();
}
