/*
 * Shows the button, or a check mark once the lane is unlocked, and passes clicks on as an event
 * that the owning view handles.
 */
namespace Pallmere.Game.Events;

/// <summary>The button that sells one lane.</summary>
public sealed class GamePassButtonView : Component
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public Button GamePassButton = null!;
    [UiRef] public SceneObject CheckMarkIcon = null!;

    public event Action? GamePassButtonClickedEvent;

    public void UpdateView(bool isPendingPurchase, bool isUnlocked)
    {
        // A pending purchase only disables the button, which stays visible. An unlocked lane or an
        // inactive shop hides it.
        GamePassButton.Interactable = !isPendingPurchase && !isUnlocked;
        GamePassButton.SceneObject.ActiveSelf = !isUnlocked && ShopServiceWrapper.IsActive;
        CheckMarkIcon.ActiveSelf = isUnlocked;
    }

    protected override void OnCreated() => GamePassButton.Clicked.Add(() => GamePassButtonClickedEvent?.Invoke());
}
