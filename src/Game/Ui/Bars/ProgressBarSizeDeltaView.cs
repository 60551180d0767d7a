namespace Pallmere.Game.Ui;

/// <summary>The progress bar of nearly all screens. A new change cancels the rest of the last one, including its callbacks.</summary>
[ForElement("Bar")]
public class ProgressBarSizeDeltaView : Component
{
    [UiRef(Part = "Fill")] public Rectangle Progressbar = null!;
    [UiRef(Optional = true)] public ZoneTypeImage? ItemImage;
    [UiRef(Optional = true)] public Label? TextElement;

    /// <summary>Visible while the bar is full.</summary>
    [UiRef(Optional = true)] public SceneObject? WarningOverLay;
    [UiRef(Optional = true)] public SimpleUiAnimation? OnProgressCompleteAnimation;

    /// <summary>The duration of one step in seconds.</summary>
    public float FillSpeed = 1;

    /// <summary>Whether a step that only fills a part of the bar takes only the same part of <see cref="FillSpeed"/>.</summary>
    public bool ConsistentFillSpeed;
    public Ease FillAnimationEase = Eases.OutQuad;

    /// <summary>Whether a lower value means that a new round has begun, so that the bar is filled first and then starts from 0.</summary>
    public bool FillBeforeSettingLowerValue = true;
    public Dimension Dimension;

    private readonly Sequence _sequence = new();
    private BarFill? _fill;
    private float _fillAmount;
    private float _target;
    private bool _isSilent;

    /// <summary>Raised when an animated change has ended with a full bar.</summary>
    public event Action? OnProgressBarFullEvent;

    /// <summary>Called at the end of every animated change.</summary>
    public Action<ProgressBarSizeDeltaView>? OnComplete { get; set; }

    /// <summary>The value that was set last, even while the bar is still moving there.</summary>
    public float FillAmount => _fillAmount;

    /// <summary>Sets the value without moving the bar.</summary>
    public float ProgressbarValue { set => SetTargetValue(value); }

    private BarFill Fill => _fill ??= new BarFill(Progressbar, Dimension);

    public virtual Sequence IncreasePercentage(float value, TextUpdateOptions updateOptions = default) =>
        SetPercentage(_fillAmount + value, updateOptions);

    public virtual Sequence SetPercentage(float value, TextUpdateOptions updateOptions = default, float delay = 0)
    {
        var before = _fillAmount;
        Aim(value);
        _sequence.Wait(delay);
        if (FillBeforeSettingLowerValue && _fillAmount < before)
            _sequence.Append(Fill.Overflow(SecondsTo(1)).With(FillAnimationEase));
        _sequence.Append(Fill.MoveTo(_target, SecondsTo(_target)).With(FillAnimationEase));
        updateOptions.CountDuring(_sequence, SetText);
        _sequence.For(this).Then(OnCompletion).Play();
        return _sequence;
    }

    public virtual void SetPercentageInstantly(float value)
    {
        Aim(value);
        Fill.Share = _target;
    }

    /// <summary>Shows a text such as "3 / 5" and the matching share, at once.</summary>
    public void Show(int value, int max)
    {
        SetPercentageInstantly(max > 0 ? (float)value / max : 1);
        SetText($"{StringViewFormatter.IntToStringSeparator(value)} / {StringViewFormatter.IntToStringSeparator(max)}");
    }

    /// <summary>Shows "3/5" and the matching share. An animated bar only moves forwards, and a bar without a total is empty.</summary>
    public void ShowCount(int current, int total, bool animated = false)
    {
        var share = total > 0 ? (float)current / total : 0;
        if (animated && share >= FillAmount)
            SetPercentage(share);
        else
            SetPercentageInstantly(share);
        SetText($"{current}/{total}");
    }

    public void SetText(string text) => TextElement?.Text = text;

    public void SetItemType(Key itemType) => ItemImage?.ZoneType = itemType;

    /// <summary>Sets the size of the full bar, if it isn't that of the background.</summary>
    public void SetInitialSize(Vector2 size) => Fill.SetFullSize(size);

    public void SetTargetValue(float value) => _target = value;

    public void SetFullOverlayEnabled(bool isEnabled) => WarningOverLay?.ActiveSelf = isEnabled;

    public void ClearSubscribers() => OnProgressBarFullEvent = null;

    public void OnCompletion()
    {
        if (_isSilent)
            return;
        OnComplete?.Invoke(this);
        if (_fillAmount >= 1)
            OnProgressbarComplete();
    }

    public void OnProgressbarComplete()
    {
        OnProgressBarFullEvent?.Invoke();
        OnProgressCompleteAnimation?.Play(backwards: false);
    }

    protected override void OnDisabled()
    {
        _isSilent = true;
        _sequence.Kill(complete: true);
        _isSilent = false;
    }

    private void Aim(float value)
    {
        SetFullOverlayEnabled(value >= 1);
        _sequence.Clear();
        // A value of 0 out of 0 is an empty bar.
        _fillAmount = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
        SetTargetValue(_fillAmount);
    }

    private float SecondsTo(float share) => ConsistentFillSpeed ? FillSpeed * MathF.Abs(Fill.Share - share) : FillSpeed;
}
