namespace Pallmere.Game.Ui;

/// <summary>The red mark on a button or tab behind which something waits.</summary>
public sealed class BadgeView : Component
{
    private const int Most = 99;

    [UiRef] public Label CountText = null!;

    /// <summary>0 hides it.</summary>
    public void SetCount(int count) => Show(count > 0, count > Most ? $"{Most}+" : $"{count}");

    public void Show(bool isShown, string text = "!")
    {
        SceneObject.ActiveSelf = isShown;
        CountText.Text = text;
    }

    // Some screens only switch their badge on and off.
    protected override void OnCreated()
    {
        if (string.IsNullOrEmpty(CountText.Text))
            CountText.Text = "!";
    }
}
