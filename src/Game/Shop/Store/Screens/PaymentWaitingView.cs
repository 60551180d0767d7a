namespace Pallmere.Game.Shop;

/// <summary>Blocks all input while the store is working.</summary>
public sealed class PaymentWaitingView : GameUiView, IBackKeyHandler
{
    public void OnBackKey()
    {
    }
}
