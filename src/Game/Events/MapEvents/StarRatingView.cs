namespace Pallmere.Game.Events;

/// <summary>Shows the stars of the current stage. A new star is animated.</summary>
public sealed class StarRatingView : Component
{
    [UiRef] public CheckMarkView[] Stars = [];

    public void Show(int rating)
    {
        foreach (var (index, star) in Stars.Index())
            star.Show(index < rating);
    }
}
