using System.Globalization;

namespace RoRid.Android;

/// <summary>
/// Stands in for the store that sells things for real money. It tells the player that it takes no money, and lets the game server deliver.
/// </summary>
static class DesktopStore
{
    const int Failed = 0, Paid = 1, Cancelled = 2;

    public static void Sell(string payment)
    {
        var wish = (JsonMap)QOJson.Decode(payment)!;
        string item = (string)wish["developerPayload"]!;
        var texts = App.LocalizeManager;
        MessageBoxUI.Show(new()
        {
            Title = (string)wish["name"]!, Message = texts.GetText("store_no_money"), BtnYesText = texts.GetText("store_take"),
            BtnNoText = texts.GetText("ui_btn_cancel"),
            Callback = yes =>
            {
                if (yes) Deliver(item);
                else Answer(Cancelled, "");
            },
        });
    }

    static void Deliver(string item)
    {
        string order = Guid.NewGuid().ToString("N");
        _ = int.TryParse(item, CultureInfo.InvariantCulture, out int id);
        App.GameHttpManager.StoreDeliver(order, id).Then(_ => Answer(Paid, order,
            ("PaymentExtend", QOJson.Encode(new JsonMap { ["developerPayload"] = item }, compact: true))), _ => Answer(Failed, order));
    }

    static void Answer(int result, string order, params (string, object)[] more) =>
        DesktopSdk.Answer("OnPayResult", [("States", result), ("OrderId", order), .. more]);
}
