namespace Pallmere.Game.Ui;

/// <summary>The bar of nearly all screens. A new change cancels what is left of the last one, with its callbacks.</summary>
[ForElement("Bar")]
public class ProgressBarSizeDeltaView : Component
{
    [UiRef(Part = "Fill")] public Rectangle Progressbar = null!;
    [UiRef(Optional = true)] public ZoneTypeImage? ItemImage;
    [UiRef(Optional = true)] public Label? TextElement;

    /// <summary>Shown while the bar is full.</summary>
    [UiRef(Optional = true)] public SceneObject? WarningOverLay;
    [UiRef(Optional = true)] public SimpleUiAnimation? OnProgressCompleteAnimation;

    /// <summary>Seconds of one step.</summary>
    public float FillSpeed = 1;

    /// <summary>A step takes as much of <see cref="FillSpeed"/> as it covers of the bar.</summary>
    public bool ConsistentFillSpeed;
    public Ease FillAnimationEase = Eases.OutQuad;

    /// <summary>A lower value is a new round: the bar runs full and begins again.</summary>
    public bool FillBeforeSettingLowerValue = true;
    public Dimension Dimension;

    private readonly Sequence _sequence = new();
    private BarFill? _fill;
    private float _fillAmount;
    private float _target;
    private bool _isSilent;

    /// <summary>An animated change has ended at full.</summary>
    public event Action? OnProgressBarFullEvent;

    /// <summary>Called at the end of every animated change.</summary>
    public Action<ProgressBarSizeDeltaView>? OnComplete { get; set; }

    /// <summary>The value that was set last, even while the bar is on its way there.</summary>
    public float FillAmount => _fillAmount;

    /// <summary>Sets the target only; nothing moves.</summary>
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

    /// <summary>"3 / 5" and the share to go with it, at once.</summary>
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

    /// <summary>For a fill whose full size isn't that of its track.</summary>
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
        // Nothing of nothing is an empty bar.
        _fillAmount = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
        SetTargetValue(_fillAmount);
    }

    private float SecondsTo(float share) => ConsistentFillSpeed ? FillSpeed * MathF.Abs(Fill.Share - share) : FillSpeed;
}
