/*
 * Moves the fill of the image to a new value in a sequence and calls OnComplete when that ends; an
 * instant change doesn't call it.
 */
namespace Pallmere.Game.Ui;

/// <summary>Animates the visible share of an image. A new change doesn't stop an earlier one.</summary>
[ForElement("Image")]
[Spare]
public sealed class ProgressBarFillAmountView : Component
{
    [UiRef(Own = true)] public Image Image = null!;
    [UiRef(Optional = true)] public Label? TextElement;
    public float FillSpeed = 1;
    public bool FillBeforeSettingLowerValue = true;

    private float _fillAmount;

    public Action? OnComplete { get; set; }

    public Sequence SetPercentage(float value)
    {
        var fill = BarFill.Of(Image);
        var sequence = new Sequence();
        // _fillAmount holds the value requested last, not the one drawn. On a change from 0.8 to
        // 0.3, the overflow step runs first, and then the fill moves to 0.3.
        if (FillBeforeSettingLowerValue && value < _fillAmount)
            sequence.Append(fill.Overflow(FillSpeed));
        _fillAmount = value;
        sequence.Append(fill.MoveTo(value, FillSpeed)).For(this).Then(OnCompletion).Play();
        return sequence;
    }

    public void SetPercentageInstantly(float value) => Image.FillAmount = _fillAmount = value;

    public void SetText(string text) => TextElement?.Text = text;

    public void OnCompletion() => OnComplete?.Invoke();
}
