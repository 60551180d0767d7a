namespace Pallmere.Game.Shop;

/// <summary>Shows a glass pig that fills from below and glows when it is full.</summary>
public sealed class PiggyBankPicture : Component
{
    /// <summary>The share of the picture's height that is empty below the pig's belly and above its back.</summary>
    private const float Margin = 0.2f;

    [UiRef] public Image Filling = null!;
    [UiRef] public SceneObject FullGlow = null!;

    public void Show(float fill)
    {
        Filling.FillAmount = Margin + fill * (1 - 2 * Margin);
        FullGlow.ActiveSelf = fill >= 1;
    }
}
