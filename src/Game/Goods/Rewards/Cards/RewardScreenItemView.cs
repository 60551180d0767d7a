namespace Pallmere.Game.Goods;

/// <summary>The card of one reward. It is invisible until its animation starts.</summary>
public abstract class RewardScreenItemView : Component, IAnimationListener
{
    private static readonly int ShowRewardAnimationId = Animator.HashOf("Show");
    private static readonly int SkipAnimationId = Animator.HashOf("SkipAnimation");

    [UiRef(Optional = true, Own = true)] public Animator? Animator;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    /// <summary>The background of the picture. It is hidden for a reward that is shown on its own.</summary>
    [UiRef(Optional = true)] public SceneObject? Tile;

    [UiRef] public ZoneTypeImage ResourceIcon = null!;
    [UiRef] public Label Amount = null!;

    public event Action? OnFlipAnimationDone;

    public virtual void Show(bool isShown) => Animator?.SetBool(ShowRewardAnimationId, isShown);

    public void SkipAnimation() => Animator?.SetTrigger(SkipAnimationId);

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => OnFlipAnimationDone?.Invoke();

    protected void Fill(Key picture, string amount, Key tooltipType)
    {
        ResourceIcon.SetZoneTypeAndCategory(picture, UiHelperUtils.GetIconCategoryForType(picture));
        Amount.Text = amount;
        TooltipSource.ZoneTypeSource = tooltipType;
    }
}
