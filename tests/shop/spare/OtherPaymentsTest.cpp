#include "shop/spare/DefaultPaymentSystem.h"
#include "shop/spare/FBPaymentSystem.h"
#include "tests/shop/offers/OfferGame.h"

namespace shop {

// The social network's page, with a player whose answer is known.
class Page : public FacebookCanvas {
public:
    PayAnswer answer;
    std::string asked;
    std::vector<std::string> reported;

    void Pay(const std::string& product, std::function<void(const PayAnswer&)> answered) override {
        asked = product;
        answered(answer);
    }
    void LogPurchase(float price, const std::string&, const engine::Json&) override {
        reported.push_back(engine::Format("{0:F2}", price));
    }
    void LogAppEvent(const std::string& name, const engine::Json&) override {
        reported.push_back(name);
    }
};

class OtherPaymentsTest : public OfferGame {
protected:
    // A shop that sells a hundred coins on that page.
    struct Canvas : Start {
        explicit Canvas(OfferGame& test) : Start(test) {
            auto system = std::make_unique<FBPaymentSystem>(page);
            payment = system.get();
            purchases->PaymentSystem = std::move(system);
            const IAPProductData data{.productKey = "c1", .rewards = {{"Coins", 100}}, .price = 2};
            purchases->ProductsStorage.AddNewProductItem(payment->CreateProductByStoreData(data));
            purchases->InitializePaymentSystem();
        }
        Page page;
        FBPaymentSystem* payment;
    };

    static FBPaymentSystem::Payments Paid(const std::string& status, int test = 0) {
        const std::string pages = "https://game.example/v2/fb-products/";
        return {{.status = status,
                 .id = "p1",
                 .test = test,
                 .items = {{pages + "c1.html?lang=en", "2"}, {pages + "unknown", "1"}}}};
    }
};

TEST_F(OtherPaymentsTest, OnThePageTheServerSaysWhatWasPaid) {
    int before;
    {
        Canvas start(*this);
        before = start.Coins();
        start.page.answer.payment_id = "p1";
        start.Buy("c1");
        EXPECT_THAT(start.page.asked, testing::HasSubstr("/v2/fb-products/c1?lang="));
        EXPECT_EQ(start.Coins(), before);
        start.payment->CheckPaymentsOnServer(Paid("initiated"));
        EXPECT_EQ(start.Coins(), before);
        start.payment->CheckPaymentsOnServer(Paid("completed"));
        start.payment->CheckPaymentsOnServer(Paid("completed"));
        EXPECT_EQ(start.Coins(), before + 200);
        EXPECT_THAT(start.page.reported, testing::ElementsAre("2.00", "purchased_coint_pack_1",
                                                              "2.00", "purchased_coint_pack_1"));
        EXPECT_THAT(start.payment->GetConsumedOnClientPaymentIds(), testing::ElementsAre("p1"));
    }
    // It ended before the server heard of it.
    Canvas start(*this);
    start.payment->CheckPaymentsOnServer(Paid("completed"));
    EXPECT_EQ(start.Coins(), before + 200);
    EXPECT_THAT(start.payment->GetConsumedOnClientPaymentIds(), testing::ElementsAre("p1"));
    start.payment->OnPaymentsConsumedOnServer();
    EXPECT_THAT(start.payment->GetConsumedOnClientPaymentIds(), testing::IsEmpty());
}

TEST_F(OtherPaymentsTest, WhoThinksBetterOfItCanBuyAgain) {
    Canvas start(*this);
    start.page.answer.cancelled = true;
    start.Buy("c1");
    start.page.asked = "";
    start.page.answer = {.error = "no money"};
    start.Buy("c1");
    EXPECT_NE(start.page.asked, "");
    start.payment->CheckPaymentsOnServer(Paid("completed", 1));
    EXPECT_THAT(start.page.reported, testing::IsEmpty());
}

TEST_F(OtherPaymentsTest, WithoutAStoreEverythingComesAtOnce) {
    Start start(*this);
    start.purchases->PaymentSystem = std::make_unique<DefaultPaymentSystem>();
    start.purchases->InitializePaymentSystem();
    const int before = start.Coins();
    start.Buy("coins_1");
    EXPECT_EQ(start.Coins(), before + 300);
}

}  // namespace shop
