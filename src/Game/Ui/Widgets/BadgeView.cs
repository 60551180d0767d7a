namespace Pallmere.Game.Ui;

/// <summary>The red mark on a button or tab that leads to something new or claimable.</summary>
public sealed class BadgeView : Component
{
    private const int Most = 99;

    [UiRef] public Label CountText = null!;

    /// <summary>Shows a number; 0 hides the badge.</summary>
    public void SetCount(int count) => Show(count > 0, count > Most ? $"{Most}+" : $"{count}");

    public void Show(bool isShown, string text = "!")
    {
        SceneObject.ActiveSelf = isShown;
        CountText.Text = text;
    }

    // Some screens only switch their badge on and off, without a number.
    protected override void OnCreated()
    {
        if (string.IsNullOrEmpty(CountText.Text))
            CountText.Text = "!";
    }
}
