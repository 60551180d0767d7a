/*
 * Shows an item's picture, its tooltip if there is one, and an optional amount. The Init overloads
 * only build the text and pass it to Show, while enabling and disabling the component trigger the
 * animations.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows an item that is needed, and how many the player has.</summary>
public sealed class AmountTypeRequirementView : Component
{
    private static readonly int ShowHash = Animator.HashOf("Show");
    private static readonly int HideHash = Animator.HashOf("Hide");

    [UiRef] public ZoneTypeImage ItemType = null!;
    [UiRef] public Label AmountText = null!;
    [UiRef(Optional = true)] public Animator? Animator;
    [UiRef(Optional = true, Own = true)] public TooltipSource? Tooltip;
    public string Delimiter = "/";

    public void SetZoneType(Key type)
    {
        Tooltip?.ZoneTypeSource = type;
        ItemType.SetZoneTypeAndCategory(type, UiHelperUtils.GetIconCategoryForType(type));
    }

    /// <summary>
    /// The player's amount comes first in the text, unlike in the parameters: required 5 and
    /// current 3 give "3/5".
    /// </summary>
    public void Init(Key type, int requiredAmount, int currentAmount) => Show(type, $"{currentAmount}{Delimiter}{requiredAmount}");

    public void Init(Key type, int amount) => Show(type, $"{amount}");

    public void Init(Key type) => Show(type, null);

    protected override void OnEnabled()
    {
        // Clears a pending Hide from an earlier disabling, so that it can't compete with Show.
        Animator?.ResetTrigger(HideHash);
        Animator?.SetTrigger(ShowHash);
    }

    protected override void OnDisabled() => Animator?.SetTrigger(HideHash);

    /// <summary>
    /// A null amount hides the label, and a later call with an amount shows it again.
    /// </summary>
    private void Show(Key type, string? amount)
    {
        SetZoneType(type);
        AmountText.SceneObject.ActiveSelf = amount != null;
        AmountText.Text = amount ?? "";
    }
}
