namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>Describes a chart, or the sub-chart of a state.</summary>
public delegate void StateChartEditDelegate(IStateChartEditor editor);

/// <summary>Runs when a state is entered or left, or when a sub-chart is abandoned.</summary>
public delegate void StateChartAction();

/// <summary>Decides whether a transition can be taken.</summary>
public delegate bool StateChartConditionDelegate();

/// <summary>Runs while a transition is taken, after the exit actions and before the entry actions.</summary>
public delegate void StateChartEffectDelegate();

/// <summary>Starts an activity that belongs to the active state. The state has completed when the activity has.</summary>
public delegate void StateChartDoActivityDelegate(IStateChartDoActivity activity);
