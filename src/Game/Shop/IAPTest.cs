using RoRid.Api;

namespace Kx.IAP;

/// <summary>A test for developers, which can be put on any object. It sends a fixed payment to the SDK.</summary>
public sealed class IAPTest : Engine.Component
{
    public void IAP099() => App.SdkClient.CallPay(new QoPaymentInfo
    {
        goodsId = "ipa_00001", desc = "100个金币", channelName = "apple", developerPayload = "developerPayload", name = "金币",
    });
}
