/*
 * Runs as a loop of steps: UpdateView sets a target, OnUpdate starts a step, and the end of that
 * step calls OnUpdate again until the target is reached. For a new level or a lower value, the
 * target becomes the cap of the current level, and the new numbers wait in _next until that cap is
 * reached. LevelUp then adopts them, and counting goes on from 0.
 */
namespace Pallmere.Game.Ui;

/// <summary>
/// Counts up to its value in steps, across levels. It never counts down: for a lower value it fills the current level and continues from 0
/// in the next.
/// </summary>
[Spare]
public sealed class ProgressView : Component
{
    [UiRef(Optional = true)] public Graphic? ProgressIndicator;
    [UiRef(Optional = true)] public Label? CurrentAmountText;
    [UiRef(Optional = true)] public Label? MaxAmountText;
    [UiRef(Optional = true)] public Label? CurrentLevelText;
    [UiRef(Optional = true)] public Animator? Animator;
    public string AnimatorValueChangeEffect = "";
    public string AnimatorLevelUpEffect = "";

    /// <summary>The amount of one step; 0 counts the whole way in one step.</summary>
    public int BatchSize;
    public float BatchUpdateDuration = 0.3f;
    public float BatchWaitInterval;
    public float LevelUpDuration = 0.3f;

    private BarFill? _fill;
    private Tween? _step;
    private float _currentValue;
    private int _currentLevel;
    private int _currentLevelCap;
    private int _currentTargetValue;
    /// <summary>
    /// The numbers to adopt once the current level is full. A later call of UpdateView replaces or
    /// clears them.
    /// </summary>
    private (int Value, int Cap, int Level)? _next;

    public void UpdateView(int newValue, int newLevelCap, int newLevel)
    {
        // While the level is 0, numbers are shown at once, without counting.
        if (_currentLevel == 0)
        {
            _currentValue = newValue;
            _currentTargetValue = newValue;
            _currentLevelCap = newLevelCap;
            _currentLevel = newLevel;
            UpdateViews();
            return;
        }

        var wraps = newLevel != _currentLevel || newValue < (int)_currentValue;
        // At 80 of 100 on level 1, a call with 20, 150 and 2 counts to 100, waits for
        // LevelUpDuration and then counts from 0 to 20 of 150.
        _next = wraps ? (newValue, newLevelCap, newLevel) : null;
        _currentTargetValue = wraps ? _currentLevelCap : newValue;
        // A step that is running reads the new target when it ends.
        if (_step is not { IsActive: true })
            OnUpdate();
    }

    public void UpdateViews()
    {
        // A level without a positive cap is drawn as full, which also avoids a division by zero.
        if (ProgressIndicator != null)
            (_fill ??= BarFill.Of(ProgressIndicator)).Share = _currentLevelCap > 0 ? Math.Clamp(_currentValue / _currentLevelCap, 0, 1) : 1;
        CurrentLevelText?.Text = $"{_currentLevel}";
        CurrentAmountText?.Text = $"{(int)_currentValue}";
        MaxAmountText?.Text = $"{_currentLevelCap}";
    }

    public void OnUpdate()
    {
        // With a BatchSize of 10, the way from 25 to 42 takes two steps, to 35 and to 42.
        var value = (int)_currentValue;
        if (value >= _currentLevelCap && _next is { } next)
            LevelUp(next);
        else if (value < _currentTargetValue)
            CountTo(BatchSize > 0 ? Math.Min(value + BatchSize, _currentTargetValue) : _currentTargetValue);
        else
            UpdateViews();
    }

    private void LevelUp((int Value, int Cap, int Level) next)
    {
        (_currentTargetValue, _currentLevelCap, _currentLevel) = next;
        _currentValue = 0;
        _next = null;
        Run(new Sequence().Wait(LevelUpDuration), AnimatorLevelUpEffect);
    }

    private void CountTo(int end)
    {
        var count = Tween.Value(_currentValue, end, BatchUpdateDuration, value => _currentValue = value).With(Eases.Linear).OnUpdate(UpdateViews);
        Run(new Sequence().Append(count).Wait(BatchWaitInterval), AnimatorValueChangeEffect);
    }

    private void Run(Sequence step, string effect)
    {
        if (effect != "")
            Animator?.SetTrigger(effect);
        _step = step;
        step.For(this).Then(OnUpdate).Play();
    }
}
