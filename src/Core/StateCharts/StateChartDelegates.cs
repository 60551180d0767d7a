namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>Describes a chart, or the sub-chart of a state.</summary>
public delegate void StateChartEditDelegate(IStateChartEditor editor);

/// <summary>Runs when a state is entered or left, or when a sub-chart is abandoned.</summary>
public delegate void StateChartAction();

/// <summary>Guards a transition.</summary>
public delegate bool StateChartConditionDelegate();

/// <summary>Runs while a transition is taken, between the exits and the entries.</summary>
public delegate void StateChartEffectDelegate();

/// <summary>Starts work that lasts while its state is active. The state is done once the activity is completed.</summary>
public delegate void StateChartDoActivityDelegate(IStateChartDoActivity activity);
