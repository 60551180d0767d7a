namespace Pallmere.Game.Farm;

[NeedsAnimationEvent("Dropped")]
public sealed class BoatWindowCrateItem : Component, IAnimationListener
{
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Amount = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public Button Button = null!;
    [UiRef] public SceneObject ItemSelection = null!;
    [UiRef] public Animator Animator = null!;

    /// <summary>The place at which the deposit widget opens.</summary>
    [UiRef] public Rectangle TooltipPositionRight = null!;

    /// <inheritdoc cref="TooltipPositionRight"/>
    [UiRef] public Rectangle TooltipPositionLeft = null!;

    public Color ConditionSatisfied;
    public Color ConditionUnsatisfied;

    public event Action? OnDropdownAnimationComplete;

    public Key Resource { get; private set; }

    public int NeededAmount { get; private set; }

    public void SetData(Key resource, int currentAmount, int maxAmount)
    {
        Resource = Icon.ZoneType = resource;
        NeededAmount = maxAmount;
        Amount.Text = $"{currentAmount} / {maxAmount}";
        Amount.Color = currentAmount < maxAmount ? ConditionUnsatisfied : ConditionSatisfied;
    }

    public void SetItemSelected(bool isSelected) => ItemSelection.ActiveSelf = isSelected;

    public void PlayDropAnimation() => SetDropped(true);

    public void ResetDropAnimation() => SetDropped(false);

    public void OnAnimationEvent(AnimationEvent moment)
    {
        SceneObject.ActiveSelf = false;
        OnDropdownAnimationComplete?.Invoke();
    }

    private void SetDropped(bool isDropped)
    {
        Animator.SetBool("Drop", isDropped);
        Button.Interactable = !isDropped;
    }
}
