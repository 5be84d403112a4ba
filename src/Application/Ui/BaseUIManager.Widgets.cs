namespace QoCore;

/// <summary>The slot for pop-up widgets, such as the message box. It holds one widget at a time.</summary>
public abstract partial class BaseUIManager
{
    protected string m_CurrectWidget = "";
    protected bool m_WidgetClosing;

    /// <summary>Requests that came while a widget was closing, in their order.</summary>
    readonly Queue<Action> m_WidgetCloseCb = new();

    public Promise ShowWidget(string uiName, params object?[] param) => new((resolve, reject) =>
    {
        void Open() => OpenWidget(uiName, param)
            .Then(() =>
            {
                m_CurrectWidget = uiName;
                resolve();
            })
            .Catch(reject);

        void Request()
        {
            if (m_CurrectWidget == "") Open();
            else CloseWidget(m_CurrectWidget).Then(Open).Catch(reject);
        }

        if (m_WidgetClosing) m_WidgetCloseCb.Enqueue(Request);
        else Request();
    });

    /// <summary>
    /// Opens a widget outside the slot, so that the one in the slot stays, whatever <c>exclusive</c> is. If this widget is open already, it is closed
    /// first.
    /// </summary>
    public Promise ShowWidget(string uiName, bool exclusive, params object?[] param) => new((resolve, reject) =>
    {
        void Open() => OpenWidget(uiName, param).Then(resolve).Catch(reject);
        if (m_WidgetClosing) m_WidgetCloseCb.Enqueue(Open);
        else CloseWidget(uiName).Then(Open).Catch(reject);
    });

    /// <summary>Closes the widget of this name. Without a name it closes the widget in the slot.</summary>
    public Promise HideWidget(string? uiName = null)
    {
        if (uiName == null)
        {
            if (m_CurrectWidget == "") return PromiseUtil.Resolved();
            uiName = m_CurrectWidget;
        }
        m_WidgetClosing = true;
        return new Promise((resolve, reject) => CloseWidget(uiName)
            .Then(resolve)
            .Catch(reject)
            .Finally(() =>
            {
                m_CurrectWidget = "";
                m_WidgetClosing = false;
                // A waiting request may close a widget, too. Then the other requests wait until that one is closed.
                while (!m_WidgetClosing && m_WidgetCloseCb.TryDequeue(out var request)) request();
            }));
    }
}
